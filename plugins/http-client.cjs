/**
 * Writes Kotlin code into `MainApplication` when the native project is generated; the code itself
 * runs when the app starts. From then on, clients made by React Native's provider share one cache
 * and one set of limits, and an interceptor decides which failed requests may be repeated.
 */
const { AndroidConfig, CodeGenerator, withMainApplication } = require("expo/config-plugins");

/**
 * `isOver` tries to read for 1 ms. A timeout means that the connection is open and silent; an end
 * or another error means that it is over. If so, a POST finds its socket closed before anything is
 * sent, and the plain failure lets the client try another connection. If it breaks later, the
 * service may have read the request, so the failure becomes a `ProtocolException`, which OkHttp
 * doesn't retry. GET requests may always be repeated.
 */
const client = `    // Whatever sends asks for a client of its own, but two stores in one folder would spoil each other.
    val answers = OkHttpClientProvider.createClientBuilder(this).build().cache
    // Whether the service has closed it since its last answer. The client itself looks only after 10 s.
    fun Socket.isOver(): Boolean {
      val limit = soTimeout
      soTimeout = 1
      val end = runCatching { getInputStream().read() }.exceptionOrNull()
      soTimeout = limit
      return end !is SocketTimeoutException
    }
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .cache(answers)
        .dispatcher(Dispatcher().apply { maxRequestsPerHost = 32 })
        .connectTimeout(4, TimeUnit.SECONDS)
        .pingInterval(30, TimeUnit.SECONDS)
        .addNetworkInterceptor { chain ->
          val request = chain.request()
          val connection = chain.connection()!!
          val isRead = request.method == "GET"
          val isOver = !isRead && connection.protocol() == Protocol.HTTP_1_1 && connection.socket().isOver()
          if (isOver) connection.socket().close()
          val answer = try {
            chain.proceed(request)
          } catch (failure: IOException) {
            val isUnread = failure is ConnectionShutdownException ||
              failure is StreamResetException && failure.errorCode == ErrorCode.REFUSED_STREAM
            // The client repeats what has failed in any other way.
            throw if (isRead || isOver || isUnread) failure else ProtocolException(failure.message)
          }
          // Pictures have a store of their own, and would leave no room for the answers.
          val isPicture = answer.header("Content-Type")?.startsWith("image/") == true
          if (isPicture) answer.newBuilder().header("Cache-Control", "no-store").build() else answer
        }
        .build()
    }`;

/**
 * Sets the HTTP client of the whole app. Android's own sends again what a broken connection has lost, also a comment or
 * a booking that the service has already read. It keeps using connections that are dead, and sends only five requests
 * at a time, while the limits of the others run.
 */
module.exports = (config) =>
  withMainApplication(config, (mod) => {
    // Offset 0 inserts the code above the anchor: the factory has to be set before React Native
    // loads and makes its client.
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: client,
      tag: "http-client",
      anchor: /loadReactNative\(this\)/,
      offset: 0,
      comment: "//",
    });
    // These belong to `client`: a class newly used there has to be imported here too.
    mod.modResults.contents = AndroidConfig.CodeMod.addImports(contents, [
      "com.facebook.react.modules.network.OkHttpClientProvider",
      "java.io.IOException",
      "java.net.ProtocolException",
      "java.net.Socket",
      "java.net.SocketTimeoutException",
      "java.util.concurrent.TimeUnit",
      "okhttp3.Dispatcher",
      "okhttp3.Protocol",
      "okhttp3.internal.http2.ConnectionShutdownException",
      "okhttp3.internal.http2.ErrorCode",
      "okhttp3.internal.http2.StreamResetException",
    ]);
    return mod;
  });

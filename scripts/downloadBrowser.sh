# Chromium from the package registry, with the libraries and the font that a bare system lacks.
set -e
mkdir -p dist
# Held until the last process has ended, also one that a stopped command has left at work.
exec 9> dist/fetching
flock 9
[ ! -x dist/browser/start ] || exit 0
# What was left half done would be taken for whole.
rm -rf dist/browser
mkdir dist/browser
cd dist/browser
npm install --prefix . --loglevel=error @sparticuz/chromium@158.0.1
TMPDIR=$PWD node --input-type=module -e '
  import chromium, { inflate } from "@sparticuz/chromium";
  await chromium.executablePath();
  await inflate("node_modules/@sparticuz/chromium/bin/al2023.tar.br");'
cat > fonts.conf <<'END'
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir prefix="relative">fonts</dir>
</fontconfig>
END
cat > start <<'END'
#!/bin/sh
cd "$(dirname "$0")"
export LD_LIBRARY_PATH="$PWD/al2023/lib" FONTCONFIG_FILE="$PWD/fonts.conf"
exec ./chromium "$@"
END
chmod +x start

/**
 * Turns a compact text table into a flat list of cities, each carrying the country, code and price
 * of its line. `cities` is parsed once, when the module loads, and `cityNamed` looks a city up in
 * it. Other modules also pick cities by their position in this list, so moving, adding or removing
 * a town changes which venues and map places are made up where.
 */
export type City = {
  city: string;
  country: string;
  /**
   * Two capital letters. The open map turns them into small ones.
   */
  code: string;
  /**
   * In degrees, negative in the south.
   */
  latitude: number;
  /**
   * In degrees, negative in the west. Fiji and Tonga are close together but on different sides of
   * the 180° meridian: Labasa has 179.365, Neiafu has -173.983.
   */
  longitude: number;
  /** What a credit costs there. */
  price: string;
};

/** Country, its code and price of a credit, then its cities with latitude and longitude. */
const atlas = `
South Korea,KR,KRW 1000|Busan,35.158,129.160|Seoul,37.556,126.937|Daegu,35.869,128.594|Daejeon,36.351,127.378
Japan,JP,JPY 100|Tokyo,35.702,139.772|Osaka,34.668,135.501|Fukuoka,33.590,130.399
Taiwan,TW,TWD 30|Taipei,25.045,121.508|Kaohsiung,22.627,120.302
Hong Kong,HK,HKD 8|Hong Kong,22.319,114.170
Philippines,PH,PHP 40|Manila,14.585,121.057|Cebu,10.318,123.905
Indonesia,ID,IDR 8000|Jakarta,-6.195,106.821|Bandung,-6.906,107.609|Surabaya,-7.262,112.740
Malaysia,MY,MYR 3|Kuala Lumpur,3.147,101.711|Penang,5.415,100.330
Singapore,SG,SGD 2|Singapore,1.301,103.839
Thailand,TH,THB 40|Bangkok,13.746,100.535|Chiang Mai,18.789,98.985
Vietnam,VN,VND 20000|Ho Chi Minh City,10.777,106.701|Hanoi,21.028,105.834
India,IN,INR 120|Mumbai,19.076,72.878|Bengaluru,12.972,77.595
United Arab Emirates,AE,AED 10|Dubai,25.198,55.279
Australia,AU,AUD 2.50|Sydney,-33.878,151.205|Melbourne,-37.812,144.963|Perth,-31.953,115.857
New Zealand,NZ,NZD 3|Auckland,-36.849,174.763|Wellington,-41.293,174.776
United Kingdom,GB,GBP 1.50|London,51.513,-0.131|Manchester,53.481,-2.242|Glasgow,55.861,-4.257|Brighton,50.821,-0.137
Ireland,IE,EUR 1.50|Dublin,53.349,-6.260
France,FR,EUR 1.50|Paris,48.867,2.345|Lyon,45.760,4.836|Marseille,43.296,5.370
Spain,ES,EUR 1|Madrid,40.420,-3.705|Barcelona,41.387,2.170|Sevilla,37.389,-5.984
Portugal,PT,EUR 1|Lisboa,38.711,-9.139
Italy,IT,EUR 1|Milano,45.464,9.190|Roma,41.902,12.496
Germany,DE,EUR 1.20|Berlin,52.520,13.405|Hamburg,53.551,9.994
Netherlands,NL,EUR 1.30|Amsterdam,52.370,4.895|Rotterdam,51.922,4.479
Belgium,BE,EUR 1.50|Bruxelles,50.847,4.352
Poland,PL,PLN 5|Warszawa,52.230,21.012|Kraków,50.062,19.938
Czechia,CZ,CZK 30|Praha,50.083,14.425
Sweden,SE,SEK 15|Stockholm,59.333,18.065
Norway,NO,NOK 20|Oslo,59.914,10.752|Tromsø,69.650,18.956
Finland,FI,EUR 2|Helsinki,60.170,24.941
Türkiye,TR,TRY 40|İstanbul,41.037,28.985
South Africa,ZA,ZAR 15|Cape Town,-33.925,18.424
United States,US,USD 1.25|Los Angeles,34.052,-118.244|San Jose,37.335,-121.893|New York,40.744,-73.990|Chicago,41.879,-87.636|Dallas,32.781,-96.797|Honolulu,21.291,-157.843
Canada,CA,CAD 2|Toronto,43.656,-79.380|Vancouver,49.282,-123.121
Mexico,MX,MXN 12|Ciudad de México,19.427,-99.168|Guadalajara,20.675,-103.347|Monterrey,25.669,-100.310|Tijuana,32.531,-117.036
Peru,PE,PEN 2|Lima,-12.121,-77.030|Arequipa,-16.399,-71.537
Chile,CL,CLP 600|Santiago,-33.438,-70.650|Valparaíso,-33.047,-71.613
Argentina,AR,ARS 900|Buenos Aires,-34.604,-58.382|Córdoba,-31.417,-64.184
Brazil,BR,BRL 5|São Paulo,-23.561,-46.656|Rio de Janeiro,-22.907,-43.173|Curitiba,-25.430,-49.271
Fiji,FJ,FJD 2|Suva,-18.141,178.442|Nadi,-17.801,177.417|Labasa,-16.433,179.365
Tonga,TO,TOP 2|Nukuʻalofa,-21.139,-175.205|Neiafu,-18.651,-173.983
Samoa,WS,WST 3|Apia,-13.833,-171.767
`;

export const cities: readonly City[] = atlas
  .trim()
  .split("\n")
  .flatMap((line) => {
    // The first part is about the country, the rest are its towns. The line of Japan gives three
    // cities, all with `JP` and `JPY 100`.
    const [facts = "", ...towns] = line.split("|");
    // Commas separate the fields, so a price has to be written with a point, as in `AUD 2.50`.
    const [country = "", code = "", price = ""] = facts.split(",");
    return towns.map((town) => {
      // The coordinates have no default: a town without them gets NaN, not a position at 0, 0.
      const [city = "", latitude, longitude] = town.split(",");
      return {
        city,
        country,
        code,
        price,
        latitude: Number(latitude),
        longitude: Number(longitude),
      };
    });
  });

/**
 * The name has to be spelled as in the table, with its capitals and accents: `Praha`, not
 * `Prague`. The cast takes a match for granted, so call this only with names that are in the
 * table.
 */
export const cityNamed = (name: string) => cities.find(({ city }) => city === name) as City;

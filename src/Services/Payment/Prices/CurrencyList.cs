/*
 * Turns short codes into text through two lookup tables that are written as compact strings. Read
 * parses each string once, before the first lookup, into a dictionary that nothing changes
 * afterwards. Both getters only look up, and they answer "missing" for a code that isn't listed,
 * so an unknown currency gives a word to show and not an exception. PaymentModule gets the sign
 * for its first package's currency here.
 */
namespace Vostrel.Modules.Payment;

/// <summary>The signs of currencies by their codes, and the cultures that short names of languages stand for.</summary>
public static class CurrencyList
{
    private const string Missing = "missing";

    private static readonly Dictionary<string, string> Countries = Read(
        """
        AFK=af-ZA SQI=sq-AL ARG=ar-DZ ARH=ar-BH ARE=ar-EG ARI=ar-IQ ARJ=ar-JO ARK=ar-KW ARB=ar-LB ARL=ar-LY ARM=ar-MA ARO=ar-OM
        ARQ=ar-QA ARA=ar-SA ARS=ar-SY ART=ar-TN ARU=ar-AE ARY=ar-YE EUQ=eu-ES BEL=be-BY BGR=bg-BG ZHH=zh-HK ZHI=zh-SG CHT=zh-TW
        HRV=hr-HR CSY=cs-CZ DAN=da-DK NLB=nl-BE ENA=en-AU ENL=en-BZ ENC=en-CA ENI=en-IE ENJ=en-JM ENZ=en-NZ ENS=en-ZA ENT=en-TT
        ENG=en-GB ENU=en-US ETI=et-EE FOS=fo-FO FAR=fa-IR FIN=fi-FI FRB=fr-BE FRC=fr-CA FRL=fr-LU FRS=fr-CH DEA=de-AT DEC=de-LI
        DEL=de-LU DES=de-CH ELL=el-GR HEB=he-IL HIN=hi-IN HUN=hu-HU ISL=is-IS ITS=it-CH JPN=ja-JP KOR=ko-KR LVI=lv-LV LTH=lt-LT
        MKD=mk-MK PLK=pl-PL PTB=pt-BR ROM=ro-RO RUS=ru-RU SKY=sk-SK SLV=sl-SI ESS=es-AR ESB=es-BO ESL=es-CL ESO=es-CO ESC=es-CR
        ESD=es-DO ESF=es-EC ESE=es-SV ESG=es-GT ESH=es-HN ESM=es-MX ESI=es-NI ESA=es-PA ESZ=es-PY ESR=es-PE ES=es-PR ESY=es-UY
        ESV=es-VE SVF=sv-FI THA=th-TH TRK=tr-TR UKR=uk-UA URD=ur-PK VIT=vi-VN
        """);

    /// <summary>With _ for a blank, and ~ for the mark after which text runs from the left again.</summary>
    private static readonly Dictionary<string, string> Currencies = Read(
        """
        AED=د.إ.~ AFN=؋_ ALL=Lek AMD=դր. ARS=$ AUD=$ AZN=man. BAM=KM BDT=৳ BGN=лв BHD=د.ب.~_ BND=$ BOB=$b BRL=R$
        BYR=р. BZD=BZ$ CAD=$ CHF=fr. CLP=$ CNY=¥ COP=$ CRC=₡ CSD=Din. CZK=Kč DKK=kr. DOP=RD$ DZD=DZD EEK=kr EGP=ج.م.~_
        ETB=ETB EUR=€ GBP=£ GEL=Lari GTQ=Q HKD=HK$ HNL=L. HRK=kn HUF=Ft IDR=Rp ILS=₪ INR=₹ IQD=د.ع.~_ IRR=ريال_
        ISK=kr. JMD=J$ JOD=د.ا.~_ JPY=¥ KES=Ksh KGS=сом KHR=៛ KRW=₩ KWD=د.ك.~_ KZT=₸ LAK=₭ LBP=ل.ل.~_ LKR=රු. LTL=Lt
        LVL=Ls LYD=د.ل.~_ MAD=د.م.~_ MKD=ден. MNT=₮ MOP=MOP MVR=ރ. MXN=$ MYR=RM NIO=C$ NOK=kr NPR=रु NZD=$ OMR=ر.ع.~_
        PAB=B/. PEN=S/. PHP=₱ PKR=Rs PLN=zł PYG=₲ QAR=ر.ق.~_ RON=lei RSD=Din. RUB=р. RWF=RWF SAR=ر.س.~_ SEK=kr SGD=$
        SYP=ل.س.~_ THB=฿ TJS=т.р. TMT=m. TND=د.ت.~_ TRY=TL TTD=TT$ TWD=NT$ UAH=₴ USD=$ UYU=$U UZS=so'm VEF=Bs._F.
        VND=₫ XOF=XOF YER=ر.ي.~_ ZAR=R ZWL=Z$
        """);

    public static string GetSymbol(string isoCode) => Currencies.GetValueOrDefault(isoCode, Missing);

    /// <summary>
    /// The keys are the short names of languages, not currencies: DEA gives de-AT, while EUR gives
    /// "missing".
    /// </summary>
    public static string GetCountryCode(string isoCode) => Countries.GetValueOrDefault(isoCode, Missing);

    private static Dictionary<string, string> Read(string table) => table
        .Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries)
        .Select(static row => row.Split('='))
        .ToDictionary(static row => row[0], static row => row[1].Replace('_', ' ').Replace('~', '\u200F'));
}

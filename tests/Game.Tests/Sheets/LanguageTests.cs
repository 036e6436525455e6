/*
 * Checks which language the game picks at a start and where its texts then come from: the server,
 * what an earlier start kept, or the game's own assets. Each test sets up a ContentMachine with a
 * system language and texts, starts it, and reads the result through the static helpers. Several
 * tests start the same machine again, because what one start stores decides what the next one
 * shows. The last two cover keys without text and the formatting of texts.
 */
namespace Pelorin.Tests.Config;

public sealed class LanguageTests : IDisposable
{
    private readonly ContentMachine machine = new();

    /// <summary>
    /// Asks for the text anew at each use, so it follows the latest start of the machine.
    /// </summary>
    private static string Loading => LocaUtilities.GetTranslation("txt_loading");

    private static LanguageService Languages => ServiceManager.GetService<LanguageService>();

    private static LocalizationService Texts => ServiceManager.GetService<LocalizationService>();

    public void Dispose() => machine.Dispose();

    [Theory]
    [InlineData("de-AT", "de", "Aus der Ferne", DeviceLanguage.German)]
    [InlineData("cs-CZ", "cs", "Z dálky", DeviceLanguage.Czech)]
    [InlineData("he-IL", "en", "From afar", DeviceLanguage.English)]
    [InlineData("zh-TW", "en", "From afar", DeviceLanguage.English)]
    public void TheGameSpeaksTheSystemsLanguageWhereTheServerHasIt(string system, string code, string text, DeviceLanguage language)
    {
        machine.UseServer().Language = system;
        machine.Server.Texts["de"] = new() { ["txt_loading"] = "Aus der Ferne" };
        // Czech is offered under two codes that share one dictionary. The test thus accepts either
        // code being asked for, but still demands that the language ends up as "cs".
        machine.Server.Texts["cz"] = machine.Server.Texts["cs"] = new() { ["txt_loading"] = "Z dálky" };
        machine.Start();
        Assert.Equal((language, code, text), (Languages.CurrentLanguage, Texts.CurrentLanguage!.Code, Loading));
    }

    [Fact]
    public void WithoutAServerTheGamesOwnTextsFollowTheSystem()
    {
        machine.Language = "fi-FI";
        // NoTransport leaves the game without a server. There is no Finnish asset yet, so the
        // English "Loading" is expected, and only the start after texts/fi is added shows
        // "Ladataan".
        machine.Start(new NoTransport());
        Assert.Equal("Loading", Loading);

        machine.MoreAssets.Add("texts/fi", """{"content":{"txt_loading":"Ladataan"},"language":"fi"}""");
        machine.Start(new NoTransport());
        Assert.Equal("Ladataan", Loading);
    }

    [Fact]
    public void TextsOfAnEarlierStartServeWhereNoBetterOnesAreThere()
    {
        machine.UseServer().Language = "fr-FR";
        machine.Server.Texts["fr"] = new() { ["txt_loading"] = "De loin" };
        machine.Start();
        // The second start has no server, so "De loin" can only come from what the first start
        // kept. The French texts hold just that one key, which is why the shop tab below still
        // reads "Coins".
        machine.Start(new NoTransport());
        Assert.Equal("De loin", Loading);
        Assert.Equal("Coins", LocaUtilities.GetTranslation("popup_premium_shop_coins_tabheader"));
    }

    [Fact]
    public void AChosenLanguageIsUsedFromTheNextStartForAsLongAsItIsThere()
    {
        machine.UseServer().Server.Texts["fr"] = new() { ["txt_loading"] = "De loin" };
        machine.Start();
        // The choice takes effect at the next start, so the text stays English until then.
        Languages.UseLanguage(DeviceLanguage.French);
        Assert.Equal("From afar", Loading);

        machine.Start();
        Assert.Equal("De loin", Loading);

        machine.Server.Texts.Remove("fr");
        machine.Start();
        Assert.Equal("From afar", Loading);
        // Once the server no longer has French, the stored choice is cleared as well. It would
        // otherwise come back as soon as French did.
        Assert.Equal("""{"SelectedLanguage":null}""", machine.Game.Runtime.Platform.Preferences.GetText(LanguageService.PrefsKey));
    }

    [Fact]
    public void AChosenLanguageIsUsedAlsoWithoutAServer()
    {
        machine.MoreAssets.Add("texts/de", """{"content":{"txt_loading":"Lädt"},"language":"de"}""");
        machine.Language = "de-DE";
        machine.Start(new NoTransport());
        Assert.Equal("Lädt", Loading);

        // The system stays German, so "Loading" after the next start shows that the player's
        // choice outranks the system.
        Languages.UseLanguage(DeviceLanguage.English);
        machine.Start(new NoTransport());
        Assert.Equal("Loading", Loading);
    }

    [Fact]
    public void TranslatorsHearOnceOfAKeyWithoutText()
    {
        machine.UseServer().Start();
        // The route that takes reports of missing keys answers with success and an empty body.
        machine.Server.Faults["importkeys"] = () => new(200, []);
        // The key is trimmed before it is looked up and reported, so " shop_title " and
        // "shop_title" count as one key and lead to one report.
        Assert.Equal("<shop_title> missing!", LocaUtilities.GetTranslation(" shop_title "));
        LocaUtilities.GetTranslation("shop_title");
        // The report goes out only as game time passes. After it, the placeholder changes from
        // "missing!" to "translation missing!".
        machine.Game.StepSeconds(2.5);
        Assert.Equal("<shop_title> translation missing!", LocaUtilities.GetTranslation("shop_title"));
        Assert.Single(machine.Server.Requests, request => request.Contains("/importkeys importList=") && request.Contains("shop_title"));
    }

    [Fact]
    public void KeysAndGaps()
    {
        machine.Start();
        Texts.AddTranslation("Template_Name_7_Gold_Box", "A box");
        Texts.AddTranslation("coins", "{0} coins");
        Texts.AddTranslation("broken", "{1} coins");
        // The key of a template's name is built from its number and its name, with the space
        // turned into an underscore: 7 and "Gold Box" give Template_Name_7_Gold_Box.
        Assert.Equal("A box", LocaUtilities.GetName(new RewardTemplate { ConfigTableId = 7, Name = "Gold Box" }));
        // "Coins" finds the text added as "coins", so case does not matter in a key.
        Assert.Equal("5 coins", "Coins".TranslateFormatted(5));
        // The text asks for a second argument and only one is given. It comes back unformatted
        // instead of throwing.
        Assert.Equal("{1} coins", LocaUtilities.GetTranslationFormated("broken", 5));
        // A space of size zero after the hyphen lets a line break there without showing a gap.
        Assert.Equal("well-<size=0> </size>being", "well-being".ToLineBreakHyphen());
    }
}

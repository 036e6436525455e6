/*
 * Checks that faults in sheets are found and reported with their file, line and a telling message.
 * A test writes one or a few faulty sheets to a temporary folder and lays it over the packed ones,
 * so that the remaining sheets are those the game ships with. It then runs all checks, or just
 * References or Prices, and looks through the faults returned. The last test leaves the folder
 * empty and thereby checks the shipped content itself.
 */
using Pelorin.SheetPacker;
using Pelorin.SheetPacker.Checks;

namespace Pelorin.Tests.Config;

/// <summary>Faults in the sheets that people write stop the build, with the line that they are in.</summary>
public sealed class SheetPackerTests : IDisposable
{
    /// <summary>
    /// A level whose tutorial popup names "dynamit", for which no header text exists. The check is
    /// expected to miss the key header_dynamit.
    /// </summary>
    private const string Lesson = """
        [{ "ColumnData": [], "AllowedBubbleColors": [], "AllowedPowerups": [], "TutorialPopupConfig": { "Identifier": "dynamit", "Pages": 1 } }]
        """;

    /// <summary>
    /// The sheets as built, next to the test assembly. The English texts lie beside them in
    /// ../texts.
    /// </summary>
    private static readonly string Packed = Path.Combine(AppContext.BaseDirectory, "content/sheets");
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("HotDeals", "[\n{ \"Id\": 1,\n", 3, "end of data")]
    [InlineData("HotDeals", "[]\n{ \"Id\": 1 }]", 2, "end of data")]
    [InlineData("HotDeals", "\uFEFF[\n{ \"Id\": 1, \"Discuont\": 5 }]", 2, "no column \"Discuont\"")]
    [InlineData("HotDeals", "[{ \"Id\": 1,\n\"Discount\": \"much\" }]", 2, "Discount")]
    [InlineData("HotDeals", "[{ \"Id\": 1,\n\"Identifier\": \"com.vostrel.pelorin.gold\" }]", 2, "no \"com.vostrel.pelorin.gold\"")]
    [InlineData("HotDeals", "[{ \"Id\": 1, \"Identifier\": \"com.vostrel.pelorin.hotdeal_2\",\n\"Discount\": 45 }]", 2, "only 41 percent")]
    [InlineData("StarterPackages", "[{ \"Id\": 1, \"PackageId\": \"com.vostrel.pelorin.package_starter_1\",\n\"DiscountInPercent\": 70 }]", 2, "only 60 percent")]
    [InlineData("CoinSpawnConditions", "[{ \"Id\": 1 },\n{\n\"Id\": 1 }]", 3, "already")]
    [InlineData("StoryChallenges", "[{ \"Id\": 1, \"RewardIdentifier\": \"com.vostrel.pelorin.life\",\n\"CutsceneIdsString\": [0, 99] }]", 2, "no \"99\"")]
    [InlineData("TutorialSteps", "[{ \"Id\": 1, \"Identifier\": \"a\",\n\"LevelId\": 999 }]", 2, "no \"999\"")]
    [InlineData("Rewards", "[{ \"Id\": 1, \"Identifier\": \"a\", \"Rewards\": [\n{ \"Identifier\": \"Hamster\" }] }]", 2, "\"Hamster\" is none of these: StartDynamite")]
    [InlineData("PushNotifications", "[\n{ \"Id\": 9, \"Time\": 60 }]", 2, "push_not_login_reminder_title_9")]
    [InlineData("Letters", "[{ \"FromDay\": 2, \"Title\": \"Hello\", \"Text\": \"You!\",\n\"Picture\": \"mail/nobody\" }]", 2, "mail/nobody")]
    [InlineData("ShopCategories", "[{ \"Id\": 0,\n\"Items\": [{ \"PackageIdentifier\": \"com.vostrel.pelorin.coin_1\" }] }]", 2, "no \"com.vostrel.pelorin.coin_1\"")]
    [InlineData("Level", Lesson, 1, "header_dynamit")]
    [InlineData("GameConstants", "[]", 1, "without a row")]
    [InlineData("StorePackages", "[\n{ \"packageName\": \"com.vostrel.pelorin.diamonds_1\" }]", 2, "needs a price")]
    [InlineData("StorePackages", "[{ \"packageName\": \"a\" },\n{ \"packageName\": \"a\" }]", 2, "already")]
    [InlineData("Rewards", "[{ \"Id\": 1, \"Identifier\": \"a\",\n\"Cost\": { \"CurrencyType\": \"Stars\", \"Amount\": 3 } }]", 2, "coins or diamonds")]
    public void TellsWhereTheFaultIs(string sheet, string text, int line, string problem)
    {
        var file = Path.Combine(folder, $"{sheet}.json");
        File.WriteAllText(file, text);
        // The file must carry the name of the sheet, since that is how it takes the place of the
        // packed one.
        var faults = AllChecks.FindFaults(new Sheets(folder, Packed), Path.Combine(Packed, "../texts/en.json"));
        // Replacing a whole sheet can break references from other sheets too, so further faults
        // are allowed. Only the expected one has to be among them.
        Assert.Contains(faults, fault => fault.File == file && fault.Line == line && fault.Problem.Contains(problem));
    }

    [Fact]
    public void WhatALevelLacksIsToldOfTheFileThatItIsDrawnIn()
    {
        var sheets = Directory.CreateDirectory(Path.Combine(folder, "sheets")).FullName;
        File.WriteAllText(Path.Combine(sheets, "TutorialSteps.json"), "[]");
        // Levels are drawn as text files in a folder next to the sheets, so the sheets need a
        // folder of their own here.
        var level = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "levels")).FullName, "001-first-pops.txt");
        File.WriteAllText(level, "");
        // The level's tutorial refers to level_1, which the emptied TutorialSteps no longer
        // offers. The fault has to name the drawing, because that is the file a person edits.
        Assert.Contains(References.FindFaults(new Sheets(sheets, Packed)), fault => fault.File == level && fault.Problem.Contains("level_1"));
    }

    /// <summary>
    /// One hammer costs 200 coins, so three bought singly cost 600. A package of three for 750 is a
    /// fault, and one for exactly 600 is allowed. A price of 0 is a fault of another kind.
    /// </summary>
    [Theory]
    [InlineData("Hammer", 3, 750, "smaller packages")]
    [InlineData("Hammer", 3, 600, null)]
    [InlineData("Hammer", 3, 0, "coins or diamonds")]
    public void MoreOfAThingIsNeverDearer(string good, int amount, int coins, string? problem)
    {
        // Both packages stand on the same shelf, which gives the check something to compare.
        Write("ShopCategories", """[{ "Id": 0, "Name": "coins", "Items": [{ "PackageIdentifier": "one" }, { "PackageIdentifier": "more" }] }]""");
        Write("Rewards", $$"""
            [{ "Id": 1, "Identifier": "one", "Rewards": [{ "Identifier": "{{good}}", "Value": 1 }], "Cost": { "CurrencyType": "Coins", "Amount": 200 } },
            { "Id": 2, "Identifier": "more", "Rewards": [{ "Identifier": "{{good}}", "Value": {{amount}} }], "Cost": { "CurrencyType": "Coins", "Amount": {{coins}} } }]
            """);
        // Only faults in Rewards.json count, as the replaced shelves and rewards may upset other
        // sheets.
        var faults = Prices.FindFaults(new Sheets(folder, Packed)).Where(fault => fault.File.EndsWith("Rewards.json")).ToList();
        Assert.Equal(problem != null, faults.Count > 0);
        // Without faults the list is empty and nothing is compared, so a null problem is not used
        // here.
        Assert.All(faults, fault => Assert.Contains(problem!, fault.Problem));
    }

    private void Write(string sheet, string text) => File.WriteAllText(Path.Combine(folder, $"{sheet}.json"), text);

    /// <summary>
    /// The temporary folder is empty in this test, so nothing hides the packed sheets. A fault in
    /// real content fails here.
    /// </summary>
    [Fact]
    public void WhatIsShippedHasNoFault() =>
        Assert.Empty(AllChecks.FindFaults(new Sheets(folder, Packed), Path.Combine(Packed, "../texts/en.json")));
}

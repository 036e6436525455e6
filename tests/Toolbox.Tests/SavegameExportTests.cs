using Pelorin.Miscellaneous;

namespace Pelorin.Tests.Toolbox;

public sealed class SavegameExportTests
{
    /// <summary>Values are written as JSON, or as a text that holds it.</summary>
    [Fact]
    public void ValuesAreFoundByTheirNames()
    {
        var values = SavegameExport.CreateDictionary(
            """{ "blobs": [{ "name": "FinishedLevels", "data": "[1,2]" }, { "name": "PLAssets", "data": [{"Name":"Sofa"}] }, { "name": "Stamps", "data": 3 }] }""");
        Assert.Equal(("[1,2]", """[{"Name":"Sofa"}]""", "3"), (values["FinishedLevels"], values["PLAssets"], values["Stamps"]));
    }
}

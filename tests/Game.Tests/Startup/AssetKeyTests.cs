namespace Pelorin.Tests.Framework;

public sealed class AssetKeyTests
{
    /// <summary>Sheets and code ask for pictures by keys that no file has.</summary>
    [Fact]
    public void EachLeadsToAPictureOrAFolder()
    {
        var game = new Runtime();
        var assets = game.Platform.Assets;
        AssetKeys.Explain(assets);
        JsonText.Read<List<AnimalTreatmentTemplate>>(assets.Get<string>("Configs/AnimalTreatments")!)!.ForEach(PatientArt.Explain);

        var pictures = assets.NamesIn<Sprite>("").ToHashSet();

        // Not all rooms are built yet, and the build checks the pictures of those that are.
        var names = assets.Meanings.Values.Except(Enum.GetValues<EnvironmentType>().Select(RoomArt.FolderOf));
        Assert.DoesNotContain(names, name => !pictures.Contains(name)
            && assets.NamesIn<Sprite>(name).Count + assets.NamesIn<string>(name).Count + assets.NamesIn<SoundClip>(name).Count == 0);
    }
}

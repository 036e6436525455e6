namespace Pelorin.Tests.Savegame;

/// <summary>Saves a growing number as fast as it can and says so each time, until somebody kills the program.</summary>
/// <remarks>After a minute nobody will any more: the tests were ended themselves.</remarks>
internal static class SaveWithoutPause
{
    public const string Counter = "Counter";

    public static void Run(string folder)
    {
        var host = new HeadlessHost(new Platform(
            PelorinGame.Program, new DataFolder(folder), ContentFolder.BesideProgram(), new NoTransport(), new Browser(_ => { })));
        ServiceManager.Register<SavegameService>();
        ServiceManager.Register<SavegameNotificationService>();
        var saved = ServiceManager.Register<SaveLoadService>();
        ServiceManager.OnRegisteredAll();
        host.Step();

        saved.Load(showSaveDialog: false);
        saved.SetSaveData("Rooms", BlobType.Blob, Enumerable.Range(0, 5000).ToList());
        var end = DateTime.UtcNow.AddMinutes(1);
        for (var count = saved.GetSavedData<int>(Counter, BlobType.Blob) + 1; DateTime.UtcNow < end; count++)
        {
            saved.SetSaveData(Counter, BlobType.Blob, count);
            saved.Save();
            Console.WriteLine(count);
        }
    }
}

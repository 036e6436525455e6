namespace Pelorin;

/// <summary>What can still be done when the game itself has failed and no frame will follow.</summary>
public static class FatalError
{
    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(2);

    /// <summary>Saves and reports, and answers what the player should be told.</summary>
    public static string Handle(Runtime runtime, Exception exception)
    {
        runtime.Enter();
        Log.Exception(exception, "the main loop");
        var isSaved = false;
        try
        {
            runtime.Quit();
            runtime.Step(seconds: 0);
            isSaved = ServiceManager.GetService<SaveLoadService>().Save(toDisk: true);
            ServiceManager.GetService<PLExceptionService>().GetModule().FinishReports(LongestGoodbye);
        }
        catch (Exception another)
        {
            Log.Exception(another, "saying goodbye");
        }

        return isSaved ? "Pelorin has to close. Your progress is saved." : "Pelorin has to close.";
    }
}

using System.Runtime.InteropServices;
using Pelorin;
using Pelorin.Desktop;
using Pelorin.UI;
using SDL;
using Vostrel.Engine;
using Vostrel.Engine.Application;
using Vostrel.Engine.Logging;
using Vostrel.Engine.Storage;
using Vostrel.Services.Savegame.Submodules.SaveLoad;
using static SDL.SDL3;

if (Arguments.Read(args) is not { } chooseTool)
{
    var wantsHelp = args is ["--help"] or ["-h"];
    (wantsHelp ? Console.Out : Console.Error).WriteLine(Arguments.Usage);
    return wantsHelp ? 0 : 2;
}

var folder = DataFolder.ForUser(PelorinGame.Program.Name);
using var files = new SoleUse(folder);
if (!files.TryBegin())
{
    return SayIsOpen();
}

// Whoever began anew now would lose all of it with the first save, or be asked everything anew at each start.
string[] needed = [SaveLoadService.FileName, Preferences.FileName];
if (Array.FindAll(needed, folder.IsOutOfReach) is { Length: > 0 } unreadable)
{
    // The next start may be luckier, also before this message is closed.
    files.Dispose();
    var paths = string.Join('\n', unreadable.Select(folder.PathOf));
    return Refuse($"The game can't read what it has saved. Does this belong to another user?\n\n{paths}");
}

// Whoever plays moves something. A game that was left keeps no screen lit, and no computer awake or unlocked.
SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);

// A pen comes as the mouse already.
SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);

// Only the player brings the window back, with a reminder or a second start. Windows would leave it behind what is in use.
SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1"u8);
if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
{
    Console.Error.WriteLine($"The game needs a display: {SDL_GetError()}");
    return 1;
}

RefusedRequests.Ignore();
RepeatedClicks.Ignore();
var exitCode = 0;
var platform = Platform.OfPlayer(PelorinGame.Program);
using (var window = new GameWindow(PelorinGame.Program.Name, new WindowPlace(platform.Preferences)))
{
    var runtime = new Runtime(platform);
    runtime.Renderer.Target = window.Target;
    Log.ShowsInformation = Bootstrap.DevMode;
    using var reminders = new DesktopReminders(PelorinGame.Program.Name, runtime.Platform.Device.Clock);
    runtime.Platform.Reminders = reminders;
    using var speakers = new Speakers(runtime.Mixer);
    var events = new WindowEvents(window, runtime);
    var pace = new FramePace(runtime, window.Target);
    using var endOfSession = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitByItself);
    using var interruption = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitByItself);
    using var closedTerminal = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitByItself);
    PelorinGame.Start(runtime);
    chooseTool(ToolRequest.Current);
    if (Art.Find("title/app-icon") is { } icon)
    {
        window.SetIcon(icon);
    }

    DraggedWindow.KeepAlive(() =>
    {
        window.FitTarget();
        runtime.Screen.Resize(window.Target.Width, window.Target.Height);
        runtime.StepToNextPicture(pace.BeginFrame());
    });
    string? goodbye = null;
    var scene = runtime.Scenes.Active;
    try
    {
        while (!runtime.HasEnded)
        {
            var seconds = pace.WaitForNextFrame();
            // First, since only this tells that the window was minimised.
            events.Read();
            if (reminders.TakeClick() || files.TakeCall())
            {
                window.BringBack();
            }

            runtime.Screen.Resize(window.Target.Width, window.Target.Height);
            runtime.StepToNextPicture(seconds);
            window.LetWrite(runtime.Input.WantsText);
            if (runtime.Scenes.Active.IsLoaded)
            {
                window.Show();
            }

            if (scene != runtime.Scenes.Active)
            {
                // The pictures of the last scene would stay for minutes, since nobody makes garbage while the game rests.
                scene = runtime.Scenes.Active;
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            }

            speakers.Play(seconds);
        }
    }
    catch (Exception exception)
    {
        goodbye = FatalError.Handle(runtime, exception);
        exitCode = 1;
    }

    // All is saved. Whoever starts the game again need not wait until this one has been read or has closed its devices.
    files.Dispose();
    if (goodbye != null)
    {
        window.Say(goodbye);
    }

    // Whoever wants the program gone, it goes by itself, once everything is saved.
    void QuitByItself(PosixSignalContext signal)
    {
        signal.Cancel = true;
        runtime.Quit();
    }
}

SDL_Quit();
return exitCode;

// Players see the window that was open. Whoever has asked for a tool hasn't got it.
int SayIsOpen()
{
    var text = $"{PelorinGame.Program.Name} is already open.";
    if (!files.OtherHasAnswered)
    {
        return Refuse(text);
    }

    Console.Error.WriteLine(text);
    return args is [] ? 0 : 1;
}

static unsafe int Refuse(string text)
{
    Console.Error.WriteLine(text);
    SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, PelorinGame.Program.Name, text, null);
    return 1;
}

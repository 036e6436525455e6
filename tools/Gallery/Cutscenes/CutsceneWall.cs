using Assets.Scripts.Overworld.CutsceneCMDs.Commands;
using Pelorin.Faults;
using Pelorin.Overworld;
using Pelorin.PelorinConfig;
using Pelorin.Players;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Logging;
using Vostrel.Services;
using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.Gallery.Cutscenes;

/// <summary>Plays a cutscene in the clinic as it looks at that point of the story, and keeps a picture every few moments.</summary>
/// <param name="host">A game that was not started yet.</param>
/// <param name="width">Of each picture.</param>
/// <param name="height">Of each picture.</param>
/// <param name="secondsBetween">Two pictures.</param>
internal sealed class CutsceneWall(HeadlessHost host, int width, int height, double secondsBetween)
{
    private const int Columns = 4;
    private const int PicturesOnSheet = 12;

    private readonly List<RasterTarget> pictures = [];

    /// <summary>False if something went wrong: it was then written to the error output.</summary>
    public bool Save(int number, string file)
    {
        var isSound = true;
        Log.Written += entry =>
        {
            if (entry.Kind is LogKind.Error or LogKind.Exception)
            {
                Console.Error.WriteLine(entry.Text);
                isSound = false;
            }
        };

        // The camera minds the shape of the window. Badges grow in small ones, so it is as large as on a usual screen.
        host.Runtime.Screen.Resize(width * 4, height * 4);
        ClinicVisit.Begin(host, number, tasks: []);
        Film(number);
        Write(file);
        return isSound;
    }

    private void Film(int number)
    {
        var cutscene = ServiceManager.GetService<ConfigWrapper>().GetAllCutsceneConfigs().Any(row => row.Id == number)
            ? ServiceManager.GetService<TaskService>().GetOrCreateTask(number)!
            : ToolArgument.Refuse<Task>($"There is no cutscene {number}.");
        var start = host.Runtime.Clock.Now;
        ServiceManager.GetService<CmdListService>().StartCmdList(cutscene, saveStartedCutscene: true);
        new Spectator(host).WatchToEnd(TakePicture);
        host.StepSeconds(1);
        pictures.Add(host.Render(width, height));
        Console.WriteLine($"Cutscene {number}: {host.Runtime.Clock.Now - start:0} s");

        void TakePicture()
        {
            if (host.Runtime.Clock.Now - start >= pictures.Count * secondsBetween)
            {
                pictures.Add(host.Render(width, height));
            }
        }
    }

    /// <summary>Twelve pictures to a sheet; further sheets have a number behind their name.</summary>
    private void Write(string file)
    {
        foreach (var (index, shown) in pictures.Chunk(PicturesOnSheet).Index())
        {
            using var sheet = new RasterTarget(Columns * width, (shown.Length + Columns - 1) / Columns * height);
            foreach (var (place, picture) in shown.Index())
            {
                sheet.Paste(picture, place % Columns * width, place / Columns * height);
                picture.Dispose();
            }

            sheet.SavePng(index == 0 ? file : Path.ChangeExtension(file, $"{index + 1}.png"));
        }
    }
}

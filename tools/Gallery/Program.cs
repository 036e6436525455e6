/*
 * Turns the command line into a picture from a headless host. The first word picks a view, which
 * starts or fills the scene; some views save their picture themselves, the others leave that to
 * Save or to the host. The exit code is 0 on success, and 1 for arguments that fit no case, for an
 * IOException and for a cutscene that logged an error.
 */
using Pelorin.Faults;
using Pelorin.Gallery;
using Pelorin.Gallery.Cutscenes;
using Pelorin.Overworld;
using Vostrel.Engine.Application;
using Vostrel.Engine.Hosts;

const string usage = """
    Gallery PICTURE.png [WIDTH]                             every widget in every state
    Gallery clinic PICTURE.png LOOK [WIDTH HEIGHT [ZOOM]]   the clinic: old, half, cosy, fresh, classic or mixed;
                                                            ZOOM is half the height that is seen, 15 as at the start
    Gallery visit PICTURE.png NUMBER [WIDTH HEIGHT]         the clinic as a player sees it after so many cutscenes
    Gallery character PICTURE.png NAME [PROP]               somebody from all sides, walking, and in everything he can do,
                                                            with something in his hand
    Gallery portrait PICTURE.png NAME                       somebody's face with every expression
    Gallery cutscene PICTURE.png NUMBER [WIDTH [SECONDS [HEIGHT]]]
                                                            a cutscene as a player sees it, one picture every two seconds
    Gallery editor PICTURE.png LEVELS NUMBER [WIDTH HEIGHT] the level editor with a level of that folder
    """;

var host = new HeadlessHost(Platform.ForTests());
try
{
    switch (args)
    {
        case ["clinic", var picture, var look, .. var rest]:
            // The zoom comes third, after width and height, so it can only be given together with
            // both.
            ClinicView.Build(host.Runtime, look, NumberAt(rest, 2, ClinicView.UsualZoom));
            Save(picture, rest);
            return 0;
        case ["visit", var picture, var cutscenes, .. var rest]:
            // For 3, the cutscenes 0 to 2 count as seen and 3 is on offer.
            ClinicVisit.Begin(host, ToolArgument.Number<int>(cutscenes), tasks: [ToolArgument.Number<int>(cutscenes)]);
            Save(picture, rest);
            return 0;
        case ["character", var picture, var name, .. var things]:
            CharacterWall.Save(host, ToolArgument.Name<CharacterId>(name), picture, things.FirstOrDefault());
            return 0;
        case ["portrait", var picture, var name]:
            PortraitWall.Save(host, ToolArgument.Name<CharacterId>(name), picture);
            return 0;
        case ["cutscene", var picture, var cutscene, .. var rest]:
            var width = (int)NumberAt(rest, 0, 450);
            // Without a height the pictures are upright at 9 to 16: a width of 450 gives 800.
            var film = new CutsceneWall(host, width, (int)NumberAt(rest, 2, width * 16 / 9), NumberAt(rest, 1, 2));
            return film.Save(ToolArgument.Number<int>(cutscene), picture) ? 0 : 1;
        case ["editor", var picture, var folder, var level, .. var rest]:
            EditorView.Open(host, folder, ToolArgument.Number<int>(level), (int)NumberAt(rest, 0, 1920), (int)NumberAt(rest, 1, 1080));
            host.SavePng(picture);
            return 0;
        // The bare form has no command word, so the ending tells it from a mistyped command, which
        // falls through to the usage text.
        case [var picture, .. var rest] when picture.EndsWith(".png"):
            WidgetWall.Build(host.Runtime);
            // Only a single number is taken as the width; with more of them it stays at 1080,
            // which makes the picture 1920 high.
            var wide = rest is [var number] ? number : "1080";
            Save(picture, [wide, $"{ToolArgument.Number<int>(wide) * 16 / 9}"]);
            return 0;
        default:
            Console.Error.WriteLine(usage);
            return 1;
    }
}
catch (IOException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}

void Save(string picture, string[] size)
{
    host.Step(30);
    host.SavePng(picture, (int)NumberAt(size, 0, 1080), (int)NumberAt(size, 1, 1920));
}

// A text that is there must be a number; the usual value only stands in for one that was left out.
// Callers that need whole pixels cut off the fraction.
static float NumberAt(string[] texts, int index, float usual) =>
    index < texts.Length ? ToolArgument.Number<float>(texts[index]) : usual;

using Vostrel.Engine.Interface;

namespace Pelorin.UI;

/// <summary>Dr. Lina from the waist up, with a face for everything.</summary>
public sealed class VetPortrait
{
    private VetPortrait(UiNode figure) => Figure = figure;

    public UiNode Figure { get; }

    /// <param name="parent">What she is put into.</param>
    /// <param name="faces">Those that she will show, each as eyes and mouth.</param>
    public static VetPortrait Build(Node parent, params ReadOnlySpan<(string Eyes, string Mouth)> faces)
    {
        List<string> parts = ["hair", "arm-far", "coat", "arm-near", "collar", "face"];
        foreach (var (eyes, mouth) in faces)
        {
            parts.AddRange(new[] { "eyes-" + eyes, "mouth-" + mouth }.Except(parts));
        }

        parts.Add("fringe");
        var portrait = new VetPortrait(FlatFigure.Build(Runtime.Current.Platform.Assets, parent, "vet", [.. parts]));
        portrait.Look(faces[0]);
        return portrait;
    }

    public void Look((string Eyes, string Mouth) face)
    {
        foreach (var part in Figure.Children)
        {
            if (part.Name.StartsWith("eyes-") || part.Name.StartsWith("mouth-"))
            {
                part.Active = part.Name == "eyes-" + face.Eyes || part.Name == "mouth-" + face.Mouth;
            }
        }
    }
}

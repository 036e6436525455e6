using System.Collections;

namespace Pelorin.Overworld.Dialogues;

/// <summary>Opens and ends the conversations of cutscenes.</summary>
public sealed class DialogueService : Component, IService
{
    public Dialogue? CurrentDialogue { get; private set; }

    /// <summary>How fast lines are written; 2 is normal. Holds until the clinic is left.</summary>
    public int CharactersPerFrame { get; set; } = 2;

    private static BlackScreenService Light => ServiceManager.GetService<BlackScreenService>();

    private static DialogueInterfaceService Interface => ServiceManager.GetService<DialogueInterfaceService>();

    /// <summary>The clinic grows dim, and black bars frame it.</summary>
    public IEnumerator Begin(int id, float fadeSeconds)
    {
        Light.DarkenScreen(fadeSeconds);
        while (Light.IsFading)
        {
            yield return null;
        }

        Interface.FadeBlackBarsIn();
        while (Interface.BlackBarsAreMoving)
        {
            yield return null;
        }

        LoadDialogue(id);
    }

    /// <summary>Everybody leaves, and there is light again. Does nothing where nobody talks.</summary>
    public IEnumerator End(float fadeSeconds)
    {
        if (CurrentDialogue == null && !Interface.IsShown)
        {
            yield break;
        }

        DeloadDialogue();
        Light.RemoveDarkness(fadeSeconds);
        while (Light.IsFading)
        {
            yield return null;
        }

        Interface.FadeBlackBarsOut();
        while (Interface.BlackBarsAreMoving)
        {
            yield return null;
        }
    }

    public void LoadDialogue(int id)
    {
        DeloadDialogue();
        CurrentDialogue = new Node("Dialogue", Node).Add(new Dialogue { Id = id });
    }

    public void DeloadDialogue()
    {
        CurrentDialogue?.RemoveAllSpeakers();
        CurrentDialogue?.Node.Destroy();
        CurrentDialogue = null;
    }
}

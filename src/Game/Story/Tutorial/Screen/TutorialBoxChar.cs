namespace Pelorin.UI.Tutorial;

/// <summary>What the vet wears while she explains.</summary>
public enum TutorialBoxChar
{
    RivodaCasual = 0,
    RivodaCoat = 1,
}

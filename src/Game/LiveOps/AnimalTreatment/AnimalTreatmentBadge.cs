namespace Assets.Scripts.UI;

/// <summary>The patient of these days, or the album.</summary>
public sealed class AnimalTreatmentBadge : SideMenuBadge
{
    protected override void Clicked()
    {
    }
}

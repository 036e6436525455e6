namespace Vostrel.Ui.Lists;

/// <summary>How far a button moves a swipe list.</summary>
public enum ScrollMode
{
    Page = 0,
    Item = 1,
}

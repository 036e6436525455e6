/*
 * Ties a recycling list to the ScrollView on its own node, which supplies the viewport and the
 * content. Each scroll event goes to OnViewChanged, which swaps the elements. With RootList on,
 * SetData also starts, through OnDataChanged, a coroutine that overrides position and velocity.
 */
using System.Collections;

namespace Vostrel.Quorvath.Utility.UI.Lists;

/// <summary>Fills the scroll view on its node.</summary>
public sealed class RecyclingScrollList : RecyclingView
{
    private const float PinSeconds = 0.5f;

    private ScrollView? scrollView;

    /// <summary>With new data the list stays at <see cref="RootPosition"/> for a moment, whatever momentum it had.</summary>
    public bool RootList { get; init; }

    /// <summary>Normalised.</summary>
    public Vector2 RootPosition { get; init; }

    public ScrollView ScrollRect => scrollView ??= Node.Get<ScrollView>()!;

    public override UiNode Viewport => ScrollRect.Viewport;

    public override UiNode Content => ScrollRect.Content;

    protected override void Created()
    {
        // Checked before anything else, since Viewport and Content both go through this component
        // and would fail on null.
        if (Node.Get<ScrollView>() == null)
        {
            Log.Error($"Failed to find scroll rect for recycling list \"{Node.Name}\"");
            Enabled = false;
            return;
        }

        ScrollRect.Scrolled += _ => OnViewChanged();
        base.Created();
    }

    protected override void OnDataChanged()
    {
        if (RootList && IsActive)
        {
            Run(StopListMovement());
        }
    }

    private IEnumerator StopListMovement()
    {
        // Writes both values anew on each pass, as the view may move in between, until the added
        // frame times reach the limit.
        for (var seconds = 0f; seconds < PinSeconds; seconds += Clock.Delta)
        {
            ScrollRect.NormalizedPosition = RootPosition;
            ScrollRect.Velocity = Vector2.Zero;
            yield return null;
        }
    }
}

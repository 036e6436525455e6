namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>
/// How things of the clinic come, go and change before the player's eyes. Where nothing is to be seen on the way, and for
/// floors, there is no tween.
/// </summary>
public static class ShowCMDTweens
{
    private const float FallHeight = 2;

    public static Sequence? Show(PLAsset thing, ShowTransition transition)
    {
        if (Begin(thing) is not { } sequence || transition == ShowTransition.None)
        {
            return null;
        }

        var (size, y) = (thing.Node.LocalScale, thing.Node.Position.Y);
        switch (transition)
        {
            case ShowTransition.Fade:
                thing.View.Alpha = 0;
                return sequence.Append(thing.View.FadeTo(1, 1));
            case ShowTransition.Scale:
                thing.Node.LocalScale = Vector2.Zero;
                return sequence
                    .Append(thing.Node.ScaleTo(size * new Vector2(0.8f, 1.5f), 0.2f).SetEase(Ease.OutSine))
                    .Stretch(thing, size, new(1.4f, 0.9f), new(0.8f, 1.3f), Vector2.One);
            default:
                thing.View.Alpha = 0;
                thing.Node.Position += new Vector2(0, FallHeight);
                return sequence
                    .Append(thing.Node.MoveYTo(y, 1.2f).SetEase(Ease.InQuart))
                    .Join(thing.View.FadeTo(1, 1.2f).SetEase(Ease.InQuart))
                    .Stretch(thing, size, new(1.4f, 0.9f), new(0.8f, 1.3f), Vector2.One);
        }
    }

    /// <summary>Afterwards the thing has its place and its size again, to be shown another time.</summary>
    public static Sequence? Hide(PLAsset thing, ShowTransition transition)
    {
        if (Begin(thing) is not { } sequence || transition == ShowTransition.None)
        {
            return null;
        }

        var (size, place) = (thing.Node.LocalScale, thing.Node.Position);
        sequence = transition switch
        {
            ShowTransition.Fade => sequence.Append(thing.View.FadeTo(0, 1)),
            ShowTransition.Scale => sequence
                .Append(thing.Node.ScaleTo(size * new Vector2(0.8f, 1.5f), 0.2f).SetEase(Ease.OutSine))
                .Stretch(thing, size, Vector2.One, Vector2.Zero),
            _ => sequence
                .Stretch(thing, size, new(1.4f, 0.9f), Vector2.One)
                .Append(thing.Node.MoveYTo(place.Y + FallHeight, 0.2f))
                .Join(thing.View.FadeTo(0, 0.2f)),
        };
        return sequence.AddComplete(() =>
        {
            thing.SetState(PLAssetState.Invisible, isSceneChange: false);
            (thing.Node.LocalScale, thing.Node.Position, thing.View.Alpha) = (size, place, 1);
        });
    }

    /// <param name="change">Called when the new look is to be seen: while the thing is at its largest, or below the fading old one.</param>
    public static Sequence? Change(PLAsset thing, AssetStateTransition transition, Action change)
    {
        if (Begin(thing) is not { } sequence || transition == AssetStateTransition.None)
        {
            return null;
        }

        var size = thing.Node.LocalScale;
        if (transition == AssetStateTransition.Bounce)
        {
            return sequence
                .Stretch(thing, size, new Vector2(0.8f))
                .Append(thing.Node.ScaleTo(size * 1.5f, 0.2f))
                .Append(change)
                .Stretch(thing, size, new Vector2(0.8f), new Vector2(1.2f), Vector2.One);
        }

        var before = new Node($"{thing.Node.Name} before", thing.Node.Parent) { LocalPosition = thing.Node.LocalPosition, LocalScale = size };
        var picture = before.Add(new SpriteView { Sprite = thing.View.Sprite, Order = thing.View.Order + 1, Enabled = thing.View.Enabled });
        change();
        return sequence.Append(picture.FadeTo(0, 0.5f)).AddKill(before.Destroy);
    }

    /// <summary>Whatever moves the thing comes to its end at once: one that was on its way out is gone, and can come back.</summary>
    public static void Finish(PLAsset thing)
    {
        var count = Runtime.Current.Tweens.CompleteAll(thing.Node);
        if (count > 0)
        {
            Log.Warning($"Forced completion of {count} tweens on PLAsset {thing.Node.Name} (id:{thing.ConfigId})");
        }
    }

    /// <summary>In its right place and size.</summary>
    private static Sequence? Begin(PLAsset thing)
    {
        if (thing.View == null)
        {
            return null;
        }

        Finish(thing);
        return new(thing.Node);
    }

    private static Sequence Stretch(this Sequence sequence, PLAsset thing, Vector2 size, params ReadOnlySpan<Vector2> factors)
    {
        foreach (var factor in factors)
        {
            sequence.Append(thing.Node.ScaleTo(size * factor, 0.1f));
        }

        return sequence;
    }
}

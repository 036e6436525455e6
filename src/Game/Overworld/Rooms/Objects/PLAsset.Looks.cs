namespace Pelorin.Overworld;

/// <summary>What is seen of it. Pictures come later than they are asked for, and only the last one that was asked for counts.</summary>
public partial class PLAsset
{
    private int request;
    private int answered;
    private Node? animationChild;

    /// <summary>It has a picture of its own.</summary>
    public SpriteView View { get; init; } = null!;

    public SpriteRaycasterTarget Target { get; init; } = null!;

    /// <summary>The part of the world that it covers.</summary>
    public virtual Rectangle Area => View.Bounds;

    public Vector2 Center => Area.Center;

    /// <summary>A picture is still on its way.</summary>
    public bool IsLoading => answered != request;

    private protected static ResourceService Resources => ServiceManager.GetService<ResourceService>();

    private string ArtFolder => $"Assets/Art/Environments/{Environment}";

    /// <summary>False where there is nothing to keep either.</summary>
    private protected virtual bool Show()
    {
        switch (Data.State)
        {
            case PLAssetState.Unrenovated:
                ShowSprite(Variations, 0);
                break;
            case PLAssetState.Variant:
                ShowSprite(Variations, Data.Variant);
                break;
            case PLAssetState.Alternative:
                ShowSprite(AlternativeVariations, Data.Variant);
                break;
            case PLAssetState.Animation:
                ShowAnimation($"{ArtFolder}/Animated/{Data.Name}/{Animations[Data.Animation]}.anim");
                break;
            case PLAssetState.Invisible:
                answered = ++request;
                ShowNothing();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(PLAssetData.State), Data.State, "There is no such state.");
        }

        return true;
    }

    /// <summary>Gives what is asked for to whoever shows it, unless something else was asked for since.</summary>
    private protected Action<T?> Expect<T>(Action<T> show) where T : class
    {
        var number = ++request;
        return asset =>
        {
            if (number != request)
            {
                return;
            }

            answered = number;
            if (asset != null)
            {
                show(asset);
            }
        };
    }

    private void Load<T>(string key, Action<T> show) where T : class => Resources.LoadRessource(Expect(show), key);

    private void ShowSprite(IReadOnlyList<string> names, int index)
    {
        if (names.Count > 0 && names[index].Length > 0)
        {
            Load<Sprite>($"{ArtFolder}SpriteAtlas.spriteatlas[{names[index]}]", ShowSprite);
        }
        else
        {
            Log.Warning($"[PLAsset] with id: {Data.Name} couldn't set a {Data.State} sprite");
        }
    }

    private void ShowSprite(Sprite sprite)
    {
        ShowNothing();
        View.Sprite = sprite;
        View.Order = SpriteSortingOrder;
        View.Enabled = Target.Enabled = true;
    }

    private void ShowAnimation(string key) => Load<RoomAnimation>(key, animation =>
    {
        View.Enabled = Target.Enabled = false;
        if (animationChild != null)
        {
            Play(animation);
            return;
        }

        Load<NodeTemplate>($"{ArtFolder}/Animated/{Data.Name}/{Data.Name}.prefab", template =>
        {
            animationChild = template.Build();
            animationChild.Parent = Node;
            Play(animation);
        });
    });

    /// <summary>Outside of cutscenes it stands as if it had happened long ago.</summary>
    private void Play(RoomAnimation animation)
    {
        var machine = animationChild!.GetOrAdd<AnimationMachine>();
        if (machine.ClipCount == 0)
        {
            machine.AddState(RoomAnimation.State);
        }

        machine.SetClip(RoomAnimation.State, animation.BuildClip(animationChild!));
        machine.Play(RoomAnimation.State, EditMode || Cutscenes.ListRunning ? 0 : 1);
    }

    private void ShowNothing()
    {
        View.Enabled = Target.Enabled = false;
        animationChild?.Destroy();
        animationChild = null;
    }
}

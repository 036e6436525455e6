namespace Pelorin.Overworld.Dialogues.UInterface;

/// <summary>The portrait of somebody who talks.</summary>
public sealed class NPCImage(CharacterId ownId, Puppet puppet) : Component, IUpdating
{
    private const float SlideDuration = 0.2f;
    private const float Scale = 180;

    private SpeakerPlace ownPlace;
    private Tween slide;
    private Tween fade;

    public CharacterId OwnId => ownId;

    public bool IsMoving => slide.IsActive;

    /// <summary>The side on which the portrait stands. On the right it looks to the left.</summary>
    public SpeakerPosition OwnPosition
    {
        get;
        set
        {
            if (value != SpeakerPosition.Outside)
            {
                if (field == SpeakerPosition.Outside)
                {
                    Node.LocalPosition = Node.LocalPosition with { X = XOf(SpeakerPlace.OutOfView, value) };
                }

                Node.LocalScale = new(value == SpeakerPosition.Right ? -Scale : Scale, Scale);
            }

            field = value;
        }
    }

    private static DialogueInterfaceService Interface => ServiceManager.GetService<DialogueInterfaceService>();

    public static NPCImage Build(CharacterId id, Node parent)
    {
        var node = new Node(id.ToString(), parent) { LocalScale = new(Scale) };
        var image = new NPCImage(id, Cast.BuildPortrait(id, node));
        node.Get<SortingGroup>()!.Order = 2;
        node.Add(new GroupAlpha { Alpha = 0 });
        node.LocalPosition = new(image.XOf(SpeakerPlace.OutOfView, SpeakerPosition.Left), 0);
        return node.Add(image);
    }

    /// <summary>Stays in its place when the window changes its shape.</summary>
    void IUpdating.Update()
    {
        if (!IsMoving)
        {
            Node.LocalPosition = Node.LocalPosition with { X = XOf(ownPlace, OwnPosition) };
        }
    }

    /// <summary>Its mouth moves.</summary>
    public void Talk(bool talks) => puppet.Face.Talks = talks;

    /// <summary>Makes a face, unless it makes it already.</summary>
    /// <param name="triggerName">Also by one of its other names. An empty one changes nothing.</param>
    /// <returns>For a routine to wait until it was shown; nothing to wait for where nothing has changed.</returns>
    public IPending? ShowAnimation(string triggerName)
    {
        if (triggerName.Length == 0)
        {
            return null;
        }

        if (Expressions.Find(triggerName) is not { } expression)
        {
            Log.Error($"{ownId} can't look \"{triggerName}\".");
            return null;
        }

        var state = expression.ToString();
        if (puppet.Animations.CurrentState == state)
        {
            return null;
        }

        puppet.Animations.SetTrigger(state);
        return puppet.Animations.Until(state);
    }

    /// <summary>In a wide window the way leads past the speech box, which no longer hides where the portrait ends. So it fades there.</summary>
    public void SlideTo(SpeakerPlace place)
    {
        slide.Kill();
        fade.Kill();
        ownPlace = place;
        slide = Node.MoveLocalXTo(XOf(place, OwnPosition), SlideDuration);
        fade = Node.FadeTo(place == SpeakerPlace.OutOfView ? 0 : 1, SlideDuration);
    }

    /// <summary>Out of sight, and then out of the game.</summary>
    public void Leave()
    {
        if (OwnPosition == SpeakerPosition.Outside && !IsMoving)
        {
            Node.Destroy();
            return;
        }

        SlideTo(SpeakerPlace.OutOfView);
        slide.AddComplete(Node.Destroy);
    }

    private float XOf(SpeakerPlace place, SpeakerPosition side) =>
        Interface.XOf(place) * (side == SpeakerPosition.Right ? -1 : 1);
}

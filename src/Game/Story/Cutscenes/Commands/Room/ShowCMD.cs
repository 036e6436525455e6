namespace Assets.Scripts.Overworld.CutsceneCMDs;

/// <summary>Lets a thing appear.</summary>
public sealed class ShowCMD : RoomObjectCmd<ShowCmdData>
{
    protected override int AssetId => Data.AssetId;

    protected override Tween Change(PLAsset thing)
    {
        thing.Node.Active = true;
        ShowCMDTweens.Finish(thing);
        thing.SetState(Data.AssetState, isSceneChange: false);

        // A whole frame of the old sight would be seen before the tween's own first step.
        return ShowCMDTweens.Show(thing, Data.Transition)?.Advance(Runtime.Current.Clock.Delta) ?? default(Tween);
    }
}

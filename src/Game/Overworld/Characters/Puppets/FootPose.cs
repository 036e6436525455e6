namespace Pelorin.Overworld;

/// <param name="Place">How far a foot is from where it stands at rest.</param>
/// <param name="Tilt">Degrees by which the toes are lifted.</param>
internal readonly record struct FootPose(Vector2 Place, float Tilt)
{
    public static FootPose operator *(FootPose pose, float share) => new(pose.Place * share, pose.Tilt * share);
}

namespace Pelorin.Overworld;

/// <summary>From where a part of a puppet is seen.</summary>
internal enum PartSide
{
    /// <summary>Always. Seen from behind, it shows the picture with "-away" after its name where there is one.</summary>
    Both,

    /// <summary>Only while the puppet looks towards the viewer, as a face.</summary>
    Front,

    /// <summary>Only while it turns its back.</summary>
    Back,

    /// <summary>A limb before the body: on the left while the puppet looks towards the viewer, on the right otherwise.</summary>
    Near,

    /// <summary>The same limb on the other side, in the shade of the body.</summary>
    Far,

    /// <summary>What hides the line between a near limb and the body, and therefore lies on the inner side of its joint.</summary>
    NearSeam,
}

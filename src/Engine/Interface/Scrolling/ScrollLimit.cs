namespace Vostrel.Engine.Interface;

/// <summary>What happens where a scrolled content ends.</summary>
public enum ScrollLimit
{
    /// <summary>It can be dragged further against a growing resistance, and springs back.</summary>
    Elastic,
    Hard,
    None,
}

namespace Pelorin.Overworld;

/// <summary>The rooms of the clinic.</summary>
public enum EnvironmentType
{
    Outdoor = 0,
    Foyer = 1,
    BedRoom = 2,
    Kitchen = 3,
    LivingRoom = 4,
    Library = 5,
    BathRoom = 6,
    PlayRoom = 7,
    Laboratory = 8,
    TreatmentRoom = 9,
    Misc = 10,

    /// <summary>No room is shown.</summary>
    None = 11,
}

namespace Pelorin;

/// <summary>Whether the album holds the picture of a treated animal.</summary>
public readonly record struct AnimalTreatmentStickerProgress(int AnimalTreatmentId, bool IsFinished);

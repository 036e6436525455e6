namespace Vostrel.Services.Languages;

/// <summary>A service that has its texts in some languages only.</summary>
public interface ILanguageConstraint : IService
{
    /// <summary>Hands them over once, now or later.</summary>
    void GetValidLanguages(Action<IEnumerable<DeviceLanguage>> onCompletion);
}

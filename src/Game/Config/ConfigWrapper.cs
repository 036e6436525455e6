using System.Collections;

namespace Pelorin.Config;

public sealed class ConfigWrapper : Component, IInitializeableService
{
    private readonly GameConstantTemplate constants = StandInConstants.Make();

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        IsInitialized = true;
        yield break;
    }

    public GameConstantTemplate GetGameConstantTemplate() => constants;

    public List<AnimalTreatmentTemplate> GetAllAnimalTreatmentTemplates() => [];
}

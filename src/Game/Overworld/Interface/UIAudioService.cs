namespace Pelorin.UI;

public sealed class UIAudioService : Component, IService;

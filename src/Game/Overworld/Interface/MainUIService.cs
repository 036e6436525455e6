namespace Pelorin.UI;

public sealed class MainUIService : Component, IService;

namespace Pelorin.UI;

public sealed class PlayerLifeService : Component, IService;

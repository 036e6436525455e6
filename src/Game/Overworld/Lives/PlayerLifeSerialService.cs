namespace Pelorin.UI;

public sealed class PlayerLifeSerialService : IService;

namespace Pelorin.UI.Popups;

public sealed class HotDealsService : Component, IService;

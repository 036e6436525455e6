using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>An object of the clinic that the player can renovate. Its name is its key in the savegame.</summary>
public sealed class PLAssetTemplate : ConfigItem
{
    private ParsedList<PLAssetCurrencyStruct> currencies;

    public int SpriteSortingOrder { get; set; }

    public EnvironmentType Environment { get; set; }

    /// <summary>Sprites: the shabby look first, then those that the player can choose from.</summary>
    public string[] Variations { get; set => field = WithoutNulls(value); } = [];

    public string[] Animations { get; set; } = [];

    /// <summary>Where the pictures for choosing a look differ from the looks themselves: the beginning of their names.</summary>
    public string CustomPreview { get; set; } = "";

    /// <summary>Objects of one group change together; 0 for none.</summary>
    public int GroupId { get; set; }

    public string[] AlternativeVariations { get; set => field = WithoutNulls(value); } = [];

    [HoldsJson(typeof(PLAssetCurrencyStruct[]))]
    public string CurrenciesJsonString { get; set; } = "";

    [JsonIgnore]
    public IReadOnlyList<PLAssetCurrencyStruct> Currencies
    {
        get => currencies.Of(CurrenciesJsonString);
        set => CurrenciesJsonString = JsonText.Write(value);
    }

    /// <summary>A look that a server leaves out has no name.</summary>
    private static string[] WithoutNulls(string?[] names) => [.. names.Select(static name => name ?? "")];
}

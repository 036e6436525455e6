namespace Pelorin.UI.Popups;

/// <summary>Makes the rows of the season's list.</summary>
public sealed class SeasonpassPopupRowGenerator()
    : ComponentListElementGenerator<SeasonpassPopupRowData, SeasonpassPopupRow>(SeasonpassPopupRow.Build);

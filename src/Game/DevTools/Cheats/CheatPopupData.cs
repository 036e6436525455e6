/*
 * Carries no values, since the popup asks the CheatManager for its rows.
 */
namespace Pelorin.CheatTool;

public sealed class CheatPopupData : IPopupData;

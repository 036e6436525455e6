/*
 * Adds no members to BasePopupData, and nothing can derive from it.
 */
namespace Vostrel.Services.Popups;

public sealed class SimplePopupData : BasePopupData;

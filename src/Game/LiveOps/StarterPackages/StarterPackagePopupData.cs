/*
 * Hands the popup the template of the package it sells.
 */
namespace Pelorin.UI.Popups;

public sealed record StarterPackagePopupData(StarterPackageTemplate Template) : IPopupData;

namespace Tilewind.Ui.Themes;

/// <summary>The asset that a theme shows in one place.</summary>
/// <param name="placementId">The place.</param>
/// <param name="obj">A template, or settings of the kind that the place reads.</param>
/// <param name="additionalFilter">Tells several things for one place apart.</param>
public readonly record struct ThemeMapping(ThemePlacementId placementId, object obj, string additionalFilter = "");

using System.Numerics;

namespace Tilewind.Ui.Themes;

/// <summary>The assets that one theme replaces.</summary>
public sealed class ThemeDefinition
{
    public IReadOnlyList<ThemeMapping> themeMapping { get; init; } = [];

    public IReadOnlyList<TransitionMapping> transitionMappings { get; init; } = [];

    /// <summary>Turns the colours of pictures; all zero for none.</summary>
    public Vector4 HSVAdjust { get; init; }

    /// <summary>The theme's id, under which it is locked.</summary>
    public string LockItemUid { get; set; } = "";

    public T? GetThemedObject<T>(ThemePlacementId placementId, string additionalFilter)
        where T : class
    {
        foreach (ThemeMapping mapping in themeMapping)
        {
            if (mapping.placementId == placementId && mapping.additionalFilter == additionalFilter)
                return (T)mapping.obj;
        }

        return null;
    }

    public SceneObject? GetTransitionPrefab(string name)
    {
        foreach (TransitionMapping mapping in transitionMappings)
        {
            if (mapping.name == name)
                return mapping.themedPrefab;
        }

        return null;
    }

    public Vector4 getHSVAdjust() => HSVAdjust;
}

using Tilewind.App.Contexts;

namespace Tilewind.Ui.Themes;

/// <summary>Shows what the present theme has for one place, or else its usual child.</summary>
public class ThemeablePlacement : ContextedUiBehaviour
{
    [Authored]
    internal ThemePlacementId _themePlacementId;

    /// <summary>Takes the object of the theme; null for this object.</summary>
    [Authored]
    internal Transform? _root;

    /// <summary>Null for the first child of the root.</summary>
    [Authored]
    internal SceneObject? _defaultThemeObject;

    /// <summary>Looks for the theme of an event also where no side map is shown.</summary>
    [Authored]
    internal bool _forceEventTheme;

    /// <summary>Tells which event the place belongs to.</summary>
    [Authored]
    internal Component? _eventProviderObject;

    private IThemeManager? _themeManager;
    private SceneObject? _lastPrefab;
    private SceneObject? _themeObject;

    /// <summary>Raised with the current placement after every check.</summary>
    public event Action<SceneObject?> PlacementUpdated = static _ => { };

    public void UpdateTheme()
    {
        LazyInit();
        if (_themeManager is null)
            return;

        string? eventUid = (_eventProviderObject.OrNull() as IEventProvider)?.GetEventUid();
        SceneObject? prefab = _themeManager.GetThemedObject<SceneObject>(_themePlacementId, "", eventUid, _forceEventTheme);
        if (!ReferenceEquals(prefab, _lastPrefab))
            Change(prefab);

        PlacementUpdated(_themeObject ?? _defaultThemeObject.OrNull());
    }

    protected override void OnCreated()
    {
        _root ??= Transform;
        _defaultThemeObject ??= _root.Children.FirstOrDefault()?.SceneObject;
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateTheme();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _themeManager = context.Resolve<IThemeManager>();
        _themeManager.OnThemeUnlocked -= UpdateTheme;
        _themeManager.OnThemeUnlocked += UpdateTheme;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        if (_themeManager is not null)
            _themeManager.OnThemeUnlocked -= UpdateTheme;
    }

    private void Change(SceneObject? prefab)
    {
        _themeObject.OrNull()?.Destroy();
        _themeObject = null;
        SceneObject? usual = _defaultThemeObject.OrNull();
        usual?.SetActive(prefab is null);
        _lastPrefab = prefab;
        if (prefab is null)
            return;

        _themeObject = Templates.Copy(prefab, _root, active: true);
        _themeObject.Transform.SiblingIndex = usual?.Transform.SiblingIndex ?? 0;
    }
}

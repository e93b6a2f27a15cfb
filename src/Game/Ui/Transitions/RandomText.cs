/*
 * Picks a localization key from the authored list on enabling and writes its translation into the
 * UiText on the same scene object. The localization manager comes from the context and the label
 * from OnCreated.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Transitions;

/// <summary>Shows a random one of its texts each time it is enabled.</summary>
public sealed class RandomText : ContextedUiBehaviour
{
    [Authored]
    internal string[] _textKeys = [];

    private UiText? _target;
    private ILocalizationManager? _localizationManager;

    protected override void InitWithContextInternal(IContext context) =>
        _localizationManager = context.Resolve<ILocalizationManager>();

    protected override void OnCreated()
    {
        base.OnCreated();
        _target = SceneObject.Get<UiText>();
        LazyInit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // If the manager, the label or a key is missing, the label keeps the text it has.
        if (_localizationManager is { } texts && _target is { } target && _textKeys.GetRandomItem() is { } key)
            target.Text = texts.getLocalizedText(key);
    }
}

using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Services.Haptics;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Plays a sound and a haptic impact when the button on the same object is tapped.</summary>
public sealed class ButtonSound : ContextedUiBehaviour
{
    /// <summary>Empty for a silent button.</summary>
    [Authored]
    internal string _soundIdToPlayOnClick = "GenericButtonTap";

    [Authored]
    internal bool _haptic = true;

    [Authored]
    internal ImpactPreset _impactPreset = ImpactPreset.MediumImpact;

    private UiButton? _button;
    private IVibrationsWrapper? _vibrations;

    /// <summary>Hooks the sound to the button, never twice.</summary>
    public void Refresh()
    {
        _button = _button.OrNull() ?? SceneObject.Get<UiButton>();
        _button?.Clicking.Remove(Play);
        _button?.Clicking.Add(Play);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _button?.Clicking.Remove(Play);
    }

    private void Play()
    {
        if (_soundIdToPlayOnClick.Length > 0)
            AudioProxy.PlaySound(_soundIdToPlayOnClick);

        if (_haptic)
            _vibrations?.PlayHaptic(_impactPreset, allowMultiple: false);
    }
}

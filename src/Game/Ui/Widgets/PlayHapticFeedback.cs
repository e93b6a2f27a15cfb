using Tilewind.App.Contexts;
using Tilewind.Services.Haptics;

namespace Tilewind.Ui.Widgets;

/// <summary>Plays one haptic pulse each time its object is shown.</summary>
public sealed class PlayHapticFeedback : ContextedUiBehaviour
{
    [Authored]
    internal ImpactPreset _impactPreset = ImpactPreset.MediumImpact;

    private IVibrationsWrapper? _vibrations;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
    }

    /// <summary>Plays the pulse. It comes late when the services arrive after the object was shown.</summary>
    protected override void LazyInit()
    {
        base.LazyInit();
        _vibrations?.PlayHaptic(_impactPreset, allowMultiple: false);
    }

    protected override void InitWithContextInternal(IContext context) => _vibrations = context.Resolve<IVibrationsWrapper>();
}

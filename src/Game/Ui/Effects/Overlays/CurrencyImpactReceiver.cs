using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.Wallet;
using Tilewind.Meta.Wallet.Flights;
using Tilewind.Services.Haptics;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Lets a counter react to each icon that lands at the end of its path.</summary>
public sealed class CurrencyImpactReceiver : ContextedUiBehaviour
{
    [Authored]
    internal ImpactAnimator? _animator;

    /// <summary>With an empty uid the receiver does not register.</summary>
    [Authored]
    internal string _pathUid = "";

    [Authored]
    internal string _soundId = "CurrencyFlyEnd";

    [Authored]
    internal OverlayEffect _effectToSpawn = OverlayEffect.CurrencyHit;

    [Authored]
    internal ImpactPreset _hapticType = ImpactPreset.LightImpact;

    [Authored]
    internal IndexTrigger _effectIndexTrigger = IndexTrigger.All;

    private ICurrencyImpactController? _impactController;
    private OverlayEffectRenderer? _effectRenderer;
    private IVibrationsWrapper? _vibrations;

    public string PathUid => _pathUid;

    /// <summary>One of a flight's icons has landed; the index counts from 0.</summary>
    public void Receive(int renderInstanceIndex, int renderInstanceTotalNumber, Vector3 position)
    {
        LazyInit();
        _animator.OrNull()?.Run();
        AudioProxy.PlaySound(_soundId);
        _vibrations?.PlayHaptic(_hapticType, allowMultiple: false);
        bool showsEffect = _effectIndexTrigger switch
        {
            IndexTrigger.First => renderInstanceIndex < 1,
            IndexTrigger.Last => renderInstanceIndex >= renderInstanceTotalNumber - 1,
            _ => true,
        };
        if (showsEffect && _effectToSpawn != OverlayEffect.None)
            _effectRenderer.OrNull()?.SpawnEffect(_effectToSpawn, position).Forget();
    }

    public void ResetState()
    {
        _effectRenderer.OrNull()?.ResetState();
        _impactController?.RemoveReceiver(this);
    }

    protected override void OnCreated()
    {
        // The HUD is made before the services of the running game are registered, so initialising waits for the start hook.
    }

    protected override void OnStarted() => LazyInit();

    protected override void InitWithContextInternal(IContext context)
    {
        _impactController = context.Resolve<IUIWalletManager?>(allowNull: true)?.ImpactController;
        _effectRenderer = context.Resolve<OverlayEffectRenderer?>(allowNull: true);
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);
        if (_pathUid.Length > 0)
            _impactController?.AddReceiver(this);
    }

    protected override void UnInitWithContextInternal(IContext? context) => _impactController?.RemoveReceiver(this);
}

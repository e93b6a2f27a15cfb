/*
 * Matches the side buttons to the active promotions. Init subscribes to the promotion manager, and
 * Refresh only asks that manager to refresh; the buttons themselves change when its
 * PromotionsRefreshed event runs RefreshButtons. That method drops stale buttons, starts template
 * loads for newly seen promotions and adds missing buttons. When the last pending load ends,
 * another refresh gives the promotions that had to wait a new chance.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>Keeps a side button for each active promotion that has one.</summary>
public sealed class PromotionHudManager : CustomHudManager
{
    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal SceneObject _promotionHudViewHandler = null!;

    private readonly Dictionary<Promotion, PromotionHudViewHandler> _promotionHudViewHandlers = [];

    /// <summary>The active promotions whose templates were asked for, so that a failed load is not repeated at once.</summary>
    private readonly HashSet<Promotion> _requestedPromotions = [];

    private IContext _context = null!;
    private GenericHudManager _genericHudManager = null!;
    private PromotionManager? _promotionManager;
    /// <summary>
    /// Counts the loads under way, since several promotions may load at once and IsLoading must
    /// hold until the last is done.
    /// </summary>
    private int _pendingLoads;

    public override void Init(IContext context)
    {
        // Lets Init run again without handling events twice; on the first call there is no manager
        // yet and nothing happens.
        Unsubscribe();
        _context = context;
        _genericHudManager = context.Resolve<GenericHudManager>();
        _promotionManager = context.Resolve<PromotionManager>();
        _promotionManager.PromotionsInitialized += OnPromotionsInitialized;
        _promotionManager.PromotionsRefreshed += RefreshButtons;
    }

    public override void Refresh() => _promotionManager?.Refresh();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveButtons(static _ => true);
        Unsubscribe();
    }

    private void RefreshButtons()
    {
        // Goes before the loop, so a promotion replaced under the same uid loses its old button
        // before the new one is added.
        RemoveButtons(promotion => !IsActive(promotion));
        // Forgetting inactive promotions lets one that becomes active again load its templates
        // anew.
        _requestedPromotions.RemoveWhere(promotion => !IsActive(promotion));

        foreach (Promotion promotion in _promotionManager!.ActivePromotions.Values)
        {
            if (_requestedPromotions.Add(promotion))
                LoadTemplatesAsync(promotion).Forget();

            // Tested on each refresh, so a button can still appear after an earlier refresh passed
            // it over.
            if (promotion.ShouldShowHudIcon && !_promotionHudViewHandlers.ContainsKey(promotion))
                AddButton(promotion);
        }

        foreach (PromotionHudViewHandler handler in _promotionHudViewHandlers.Values)
            handler.Refresh();
    }

    /// <summary>A promotion that starts on the map has missed the loads of the screen. The flow waits for these.</summary>
    private async Task LoadTemplatesAsync(Promotion promotion)
    {
        Task[] loads = [.. promotion.PreloadBundlesAsync()];
        if (loads.Length == 0)
            return;

        IsLoading = ++_pendingLoads > 0;
        // The extra frame keeps loads that are already complete from continuing at once, which
        // would call Refresh from inside the loop of RefreshButtons.
        await Task.WhenAll([.. loads, Frames.Next()]);
        // With two loads the count goes 1, 2, 1, 0: the first to end leaves IsLoading true, and
        // only the second clears it and refreshes.
        IsLoading = --_pendingLoads > 0;
        if (this.IsAlive() && !IsLoading)
            Refresh();
    }

    /// <summary>
    /// Compares the promotion itself and not just its uid, so one that was replaced under its uid
    /// counts as inactive.
    /// </summary>
    private bool IsActive(Promotion promotion) =>
        _promotionManager!.ActivePromotions.GetValueOrDefault(promotion.Uid) == promotion;

    private void AddButton(Promotion promotion)
    {
        SceneObject button = Templates.Copy(_promotionHudViewHandler, _root, active: true);
        button.Name = "Promotion: " + promotion.Uid;
        PromotionHudViewHandler handler = _promotionHudViewHandlers[promotion] = button.Get<PromotionHudViewHandler>()!;
        handler.Init(_context);
        handler.Setup(promotion);
        handler.SetupPrefab(promotion.GetHudPrefab()!);
    }

    private void RemoveButtons(Func<Promotion, bool> shouldGo)
    {
        // A Dictionary allows Remove during its own enumeration, but adding here would make the
        // loop throw.
        foreach ((Promotion promotion, PromotionHudViewHandler handler) in _promotionHudViewHandlers)
        {
            if (!shouldGo(promotion))
                continue;

            // The slot is freed now, for a promotion that starts in the same refresh.
            handler.OrNull()?.ForceHide(destroying: true);
            handler.OrNull()?.SceneObject.Destroy();
            _promotionHudViewHandlers.Remove(promotion);
        }
    }

    private void OnPromotionsInitialized()
    {
        RemoveButtons(static _ => true);
        // With the HUD hidden, the buttons stay away until a later refresh.
        if (_genericHudManager.IsHudVisible)
            Refresh();
    }

    private void Unsubscribe()
    {
        _promotionManager?.PromotionsInitialized -= OnPromotionsInitialized;
        _promotionManager?.PromotionsRefreshed -= RefreshButtons;
    }
}

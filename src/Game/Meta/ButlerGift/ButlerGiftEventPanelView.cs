/*
 * Fills the panel from the gift manager each time it is enabled: progress bar, title, info button,
 * globe image and sparkles. OnEnabled resolves the manager through LazyInit and calls Refresh only
 * if there is one with a MaxStreak above 0; otherwise the panel keeps its previous look. Nothing
 * here listens for changes, so a streak that moves while the panel is open appears at the next
 * enabling.
 */
using Engine.Particles;
using Tilewind.App.Contexts;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Shows how far the streak of gifts is. It refreshes when it is enabled.</summary>
public sealed class ButlerGiftEventPanelView : ContextedUiBehaviour
{
    private const string DeduriPerksWinStreakTextId = "DEDURIS_PERKS_WIN_STREAK";
    private const string DeduriPerksTitleTextId = "DEDURIS_PERKS_MAIN_TITLE";

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressBarText = null!;

    [Authored]
    internal UiButton? _infoButton;

    /// <summary>The globe image of each streak step.</summary>
    [Authored]
    internal List<UiImage> _butlerGlobeImages = [];

    [Authored]
    internal List<ParticleEffect> _butlerGlobeFx = [];

    [Authored]
    internal SceneObject _butlerGlobeFxParent = null!;

    /// <summary>The colour of the sparkles at the last step.</summary>
    [Authored]
    internal Tint _goldColor = LookColors.Brass;

    /// <summary>
    /// The colour of the sparkles at the steps before the last.
    /// </summary>
    [Authored]
    internal Tint _silverColor = Tint.White;

    /// <summary>The globe sparkles from this step on.</summary>
    [Authored]
    internal int _streakToEnablePs = 2;

    [Authored]
    internal LocalizedTextPro? _deduriPerksTitle;

    /// <summary>The title counts the wins in a row instead of naming the feature.</summary>
    [Authored]
    internal bool _showWinStreak;

    private IButlerGiftManager? _butlerGiftManager;

    protected override void InitWithContextInternal(IContext context) =>
        _butlerGiftManager = context.Resolve<IButlerGiftManager?>(allowNull: true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        LazyInit();
        // The check on MaxStreak also protects the division in Refresh from a zero divisor.
        if (_butlerGiftManager is { MaxStreak: > 0 } gifts)
            Refresh(gifts);
    }

    private void Refresh(IButlerGiftManager gifts)
    {
        int streak = gifts.CurrentStreak;
        // The cast matters: 2 of 5 gives 0.4, while integer division would give 0.
        _progressBar.SetProgress((float)streak / gifts.MaxStreak);
        _progressBarText.Text = $"{streak} / {gifts.MaxStreak}";
        // Refresh runs at each enabling, so the handler is replaced, not added, and one click
        // opens one modal.
        _infoButton.ReplaceOnClick(() => gifts.ShowInfoModal(ShowMode.Immediate));
        string titleId = _showWinStreak ? DeduriPerksWinStreakTextId : DeduriPerksTitleTextId;
        _deduriPerksTitle?.SetTextId(titleId, [gifts.ButlerWinStreak]);
        // Streak 3 shows image 2; streak 0 shows the first image, and a streak beyond the list
        // shows the last. With an empty list the loop body never runs, so Clamp is not called with
        // a maximum of -1, on which it would throw.
        for (int i = 0; i < _butlerGlobeImages.Count; i++)
            _butlerGlobeImages[i].Enabled = i == Math.Clamp(streak - 1, 0, _butlerGlobeImages.Count - 1);

        foreach (ParticleEffect sparkles in _butlerGlobeFx)
            sparkles.Recipe = sparkles.Recipe with { Colors = [streak == gifts.MaxStreak ? _goldColor : _silverColor] };

        _butlerGlobeFxParent.SetActive(streak >= _streakToEnablePs);
    }
}

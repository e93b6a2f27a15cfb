/*
 * Shows download progress by polling: Setup stores the manager, and OnFrame redraws when the
 * progress differs from the last one shown. Setup lets the player leave at once, while
 * ConfigureForTransition locks the button until loading is done; the later call of the two wins.
 */
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Loading;

public sealed class AssetsLoadingModalViewPresenter : ModalsViewPresenter, IAssetsLoadingModalViewPresenter
{
    /// <summary>Turns grey by itself while it is not interactable.</summary>
    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal LocalizedTextPro _goButtonText = null!;

    [Authored]
    internal string _okTextId = "GENERIC_OK";

    [Authored]
    internal string _continueTextId = "ASSETS_LOADING_CONTINUE";

    private ISpecializedResourceManager? _specializedResourceManager;
    /// <summary>
    /// -1 differs from any progress from 0 up, so the next frame redraws even if loading has not
    /// moved.
    /// </summary>
    private float _cachedProgress = -1;

    public event Action? GoButtonClicked;

    public void Setup(ISpecializedResourceManager resourceManager)
    {
        _specializedResourceManager = resourceManager;
        Configure(_okTextId, canLeave: true);
    }

    public void ConfigureForTransition() => Configure(_continueTextId, canLeave: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        _goButton.ReplaceOnClick(() => GoButtonClicked?.Invoke());
    }

    protected override void OnFrame()
    {
        if (_specializedResourceManager?.Progress() is not { } progress || progress == _cachedProgress)
            return;

        _cachedProgress = progress;
        // Can only switch the button on: at 0.4 it stays enabled after Setup and locked after
        // ConfigureForTransition.
        _goButton.Interactable |= progress >= 1;
        _progressBar.SetProgress(progress);
        // The cast cuts off the fraction, so 0.996 shows 99%.
        _progressText.Text = $"{(int)(progress * 100)}%";
    }

    private void Configure(string buttonTextId, bool canLeave)
    {
        _cachedProgress = -1;
        _goButtonText.SetTextId(buttonTextId);
        _goButton.Interactable = canLeave;
        CloseButton.SetActiveSafe(canLeave);
    }
}

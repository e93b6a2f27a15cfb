namespace Tilewind.Ui.Rewards;

/// <summary>One announcement of the reward modal, with the callbacks of its caller.</summary>
public sealed class CurrenciesRewardShowing
{
    internal CurrenciesRewardViewModel ViewModel { get; set; } = new();

    internal Action<ISet<string>>? OnHide { get; set; }

    internal Action? OnPostHide { get; set; }

    internal bool CanBypassTransition { get; set; }

    /// <summary>The player has tapped to continue.</summary>
    internal bool IsClosing { get; set; }

    /// <summary>How often the modals manager has dropped it from its queue.</summary>
    internal int TimesDropped { get; set; }

    /// <summary>Currencies that another screen shows, so that the caller must not fly them.</summary>
    internal HashSet<string> CurrenciesToSkipVisualization { get; } = [];

    /// <summary>Runs the on-hide action, unless it has run already.</summary>
    internal void RaiseHide()
    {
        Action<ISet<string>>? onHide = OnHide;
        OnHide = null;
        onHide?.Invoke(CurrenciesToSkipVisualization);
    }

    /// <summary>Runs the post-hide action, unless it has run already.</summary>
    internal void RaisePostHide()
    {
        Action? onPostHide = OnPostHide;
        OnPostHide = null;
        onPostHide?.Invoke();
    }
}

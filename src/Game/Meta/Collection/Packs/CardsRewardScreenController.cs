using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.Packs;

/// <summary>The full-screen reveal of a pack. Its cards are already saved, so quitting loses only the animation.</summary>
public sealed class CardsRewardScreenController : EventBaseModalsController<ICardsRewardScreenViewPresenter>
{
    /// <summary>Raised when the reveal starts, and then cleared.</summary>
    public event Action? OnStart;

    /// <summary>Raised exactly once for each pack, and then cleared.</summary>
    public event Action? OnComplete;

    /// <summary>True from the set-up until <see cref="OnComplete"/>.</summary>
    public bool IsRevealing { get; private set; }

    /// <summary>Prepares the screen. Without a view it completes the reveal at once and returns false.</summary>
    public async Task<bool> SetRewardsAsync(IReadOnlyList<AwardedCard> cards)
    {
        IsRevealing = true;
        if (!await this.WaitForViewAsync())
        {
            Complete();
            return false;
        }

        await View!.SetCardsAsync(cards);
        return true;
    }

    public override bool CanBypassTransition() => true;

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        (OnStart, OnComplete, IsRevealing) = (null, null, false);
    }

    protected override void OnSetView()
    {
        base.OnSetView();
        Unsubscribe();
        View!.OnStart += Start;
        View.OnComplete += Complete;
    }

    private void Unsubscribe()
    {
        View?.OnStart -= Start;
        View?.OnComplete -= Complete;
    }

    private void Start()
    {
        (Action? listeners, OnStart) = (OnStart, null);
        listeners?.Invoke();
    }

    private void Complete()
    {
        (Action? listeners, OnComplete, OnStart, IsRevealing) = (OnComplete, null, null, false);
        listeners?.Invoke();
    }
}

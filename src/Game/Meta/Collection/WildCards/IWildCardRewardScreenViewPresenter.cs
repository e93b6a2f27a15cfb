using Tilewind.Ui.Views;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Celebrates a new wild card.</summary>
public interface IWildCardRewardScreenViewPresenter : IViewPresenter
{
    /// <summary>Borrows the item from the token bar and flies it to the centre. Completes when a tap can go on.</summary>
    Task StartWcReceiveAnimation(WildCardItem wildCard);
}

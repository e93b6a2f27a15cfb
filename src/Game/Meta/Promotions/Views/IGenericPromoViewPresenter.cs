using Tilewind.Ui.Views;

namespace Tilewind.Meta.Promotions.Views;

public interface IGenericPromoViewPresenter : IViewPresenter
{
    /// <summary>Places a copy of the promotion's modal template; closes the modal if there is none.</summary>
    void Setup(Promotion? promotion);
}

/*
 * Gives the waiting view shown during link validation a type to be requested by.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Services.DeepLinks.Gifts;

public interface IDeepLinkValidationViewPresenter : IViewPresenter;

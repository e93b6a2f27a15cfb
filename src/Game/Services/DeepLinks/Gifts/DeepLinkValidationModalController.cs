using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>Covers the map while the backend is asked about a gift link.</summary>
public sealed class DeepLinkValidationModalController : BaseModalsController<IDeepLinkValidationViewPresenter>;

using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>Shows a turning pinwheel. The player can't close it.</summary>
public sealed class DeepLinkValidationViewPresenter : ModalsViewPresenter, IDeepLinkValidationViewPresenter;

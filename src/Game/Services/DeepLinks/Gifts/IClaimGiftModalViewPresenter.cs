using Tilewind.Ui.Views;

namespace Tilewind.Services.DeepLinks.Gifts;

public interface IClaimGiftModalViewPresenter : IViewPresenter
{
    /// <summary>Shows two plain texts. An empty one is replaced by the game's own.</summary>
    void Setup(string? title, string? message);
}

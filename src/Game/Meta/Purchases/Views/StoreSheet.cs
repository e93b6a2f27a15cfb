using Engine.Devices;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>The local store's own purchase dialog. Like a platform's sheet, it lies above the whole game.</summary>
public sealed class StoreSheet : Component
{
    public const string TemplateName = "StoreSheet";

    [Authored]
    internal UiText _product = null!;

    [Authored]
    internal UiText _price = null!;

    [Authored]
    internal UiButton _buyButton = null!;

    [Authored]
    internal UiButton _cancelButton = null!;

    [Authored]
    internal UiButton _failButton = null!;

    private readonly TaskCompletionSource<PurchaseFailure?> _answer = new();

    /// <summary>Returns null if the player buys, else why the purchase fails.</summary>
    public static Task<PurchaseFailure?> AskAsync(StoreProduct product)
    {
        StoreSheet sheet = Templates.Copy(Templates.Get(TemplateName)!).Get<StoreSheet>()!;
        sheet._product.Text = product.Title;
        sheet._price.Text = product.PriceText;
        sheet._buyButton.Clicked.Add(() => sheet.Answer(null));
        sheet._cancelButton.Clicked.Add(() => sheet.Answer(PurchaseFailure.UserCancelled));
        sheet._failButton.Clicked.Add(() => sheet.Answer(PurchaseFailure.PaymentDeclined));
        return sheet._answer.Task;
    }

    private void Answer(PurchaseFailure? failure)
    {
        SceneObject.Destroy();
        _answer.TrySetResult(failure);
    }
}

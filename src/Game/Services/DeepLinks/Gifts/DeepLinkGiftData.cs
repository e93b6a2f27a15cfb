namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>A gift that waits for a map. <c>Gifts</c> holds amounts by reward uid.</summary>
public readonly record struct DeepLinkGiftData(Dictionary<string, int> Gifts, GiftModalOptions ModalOptions);

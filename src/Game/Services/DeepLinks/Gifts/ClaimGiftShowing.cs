namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>One gift for the claim modal. It is booked already.</summary>
/// <param name="Gifts">Amounts by reward uid.</param>
/// <param name="Options">The texts of the claim modal and of the reward modal after it.</param>
/// <param name="OnRewardClose">Runs once when the reward modal closes, with the currencies that must not fly.</param>
public sealed record ClaimGiftShowing(
    Dictionary<string, int> Gifts, GiftModalOptions Options, Action<ISet<string>> OnRewardClose);

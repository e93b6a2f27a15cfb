/*
 * Offers the player a pack from a friend's link once the base class has had the link validated.
 * IsExecutable runs twice, on the received link and on the backend's copy, and OnExecute follows
 * only if both pass. It schedules a delegate with DeepLinkExecutionManager, which creates the card
 * when it executes its waiting effects. The player's decision then gives the verdict through the
 * card's callback.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.PrizeWheel.GiftCards;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>
/// Shows the card of a store pack that a friend has sent. The link is consumed when the player accepts or declines.
/// </summary>
public sealed class AcceptBuddyGiftCommand(DeepLinkData link) : DeepLinkValidationCommand(link)
{
    private const int LongestName = 22;

    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager _modalsManager = null!;
    private IapManager _iapManager = null!;

    protected override void CommandExecutionStart(IContext context)
    {
        // These are resolved before the base call, because that call can start the validation
        // whose answer leads to the card.
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _iapManager = context.Resolve<IapManager>();
        base.CommandExecutionStart(context);
    }

    protected override bool IsExecutable(IReadOnlyDictionary<string, string>? parameters)
    {
        // The base class has set BrainCloudManager by the time this runs. A missing or empty
        // sender is refused here as well as the player's own id.
        if (parameters.Find(DeepLinkKeys.FromUid) is not { Length: > 0 } sender || sender == BrainCloudManager.ProfileId)
        {
            StatusMessage = "Buddy gift user id is equal to own id";
            return false;
        }

        if (!string.IsNullOrEmpty(parameters.Find(DeepLinkKeys.IapUid)))
            return true;

        QzvDebug.LogError(LogCat.DeepLink, "Accepted buddy gift has empty iap!");
        return false;
    }

    protected override void OnExecute(IReadOnlyDictionary<string, string>? validated) =>
        DeepLinkExecutionManager.ScheduleBuddyGiftDeeplink(() => ShowCardAsync(validated).Forget());

    private async Task ShowCardAsync(IReadOnlyDictionary<string, string>? validated)
    {
        var card = _modalsBuilder.CreateModalView<BuddyGiftCardController>(ModalsType.BuddyGiftCard)!;
        // The avatar, name and pack are taken from the backend's copy, so edits to the received
        // link do not reach the card.
        card.ShowReceived(
            LinkInput.TrustedAvatar(validated.Find(DeepLinkKeys.FromAvatar)),
            LinkInput.Cut(validated.Find(DeepLinkKeys.FromName), LongestName),
            _iapManager.GetIapConfig(validated.Find(DeepLinkKeys.IapUid)),
            onDecided: MarkAsExecuted);
        // The wait ends once the card is neither shown nor queued. If the player has decided,
        // MarkAsExecuted has already set the status, and the check below leaves it alone.
        await Frames.Until(() => !_modalsManager.IsShowingOrQueued(ModalsType.BuddyGiftCard));

        // A card whose view could not be loaded comes again at the link's next delivery.
        if (!IsFinished())
            CurrentStatus = CommandStatus.Failure;
    }
}

using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Account;
using Tilewind.Player;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>
/// The base of gift links: asks the backend whether the link may be used, and acts on the backend's copy of it.
/// </summary>
/// <remarks>
/// If the call fails, the command ends without a verdict, and the link is validated again at its next delivery.
/// </remarks>
public abstract class DeepLinkValidationCommand(DeepLinkData link) : DeepLinkCommand(link)
{
    /// <summary>True until the backend has answered or the command has ended.</summary>
    public bool IsValidating => CurrentStatus == CommandStatus.Running && !IsValidated;

    protected override string ConsumeUid => Read(DeepLinkKeys.Uid);

    protected BrainCloudManager BrainCloudManager { get; private set; } = null!;

    private bool IsValidated { get; set; }

    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        BrainCloudManager = context.Resolve<BrainCloudManager>();
        if (!IsExecutable(Link.Params))
            MarkAsInvalid();
        else if (ConsumeUid.Length == 0)
            Reject($"DeepLinkValidationCommand failed to get _deepLinkConsumeUid, it is empty: {Link}");
        else if (DeepLinkManager.PendingToBeConsumedDeepLinks.Contains(ConsumeUid))
            MarkAsInvalid();
        else
            ValidateAsync(context.Resolve<IAccountManager>()).Forget();
    }

    /// <summary>Checks the received link before the backend is asked, and the backend's copy afterwards.</summary>
    protected virtual bool IsExecutable(IReadOnlyDictionary<string, string>? parameters) => true;

    /// <param name="validated">The parameters of the backend's copy, which nobody has edited; null if it is unreadable.</param>
    protected abstract void OnExecute(IReadOnlyDictionary<string, string>? validated);

    private async Task ValidateAsync(IAccountManager account)
    {
        // A player who is about to be replaced by the server's copy would lose the gift.
        await Frames.Until(() => BrainCloudManager.IsAuthenticated && !account.RemoteProgressSelected);
        BrainCloudManager.IsLinkValid(
            ConsumeUid, reply => OnAnswer(reply.Response!), () => CurrentStatus = CommandStatus.Failure);
    }

    private void OnAnswer(BCIsValidData answer)
    {
        if (!IsValidating)
            return;

        IReadOnlyDictionary<string, string>? validated = DeepLinkFactory.GetParamsFromUrl(answer.Deeplink);
        if (answer.LinkStatus != SocialLinkStatus.Success || !IsExecutable(validated))
        {
            MarkAsInvalid();
            return;
        }

        IsValidated = true;
        DeepLinkExecutionManager.SetDeeplinkStatus(DeepLinkStatus.None);
        OnExecute(validated);
    }
}

using Tilewind.App.Contexts;
using Tilewind.Player;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>Reports that the game was installed through a shared point of interest.</summary>
public sealed class AcceptPoiShare(DeepLinkData link) : DeepLinkCommand(link)
{
    /// <summary>The running session is counted before links are delivered.</summary>
    private const int FirstSession = 1;

    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        string poiUid = Read(DeepLinkKeys.PoiUid);
        string senderUid = Read(DeepLinkKeys.FromUid);
        if (poiUid.Length == 0 || senderUid.Length == 0)
        {
            Reject($"Deeplink names no point of interest or no sender: {Link}");
            return;
        }

        if (context.Resolve<IPlayerManager>().Player!.GetNumberOfSessions() <= FirstSession)
            Analytics.Analytics.LogEvent(new PoiInstallEvent(poiUid, senderUid));

        MarkAsExecuted();
    }
}

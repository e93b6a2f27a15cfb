/*
 * Outcomes of IMessagingService.InitializeAsync, of which LocalMessagingService returns only
 * Success.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public enum InitialisationStatus
{
    Success,
    InvalidChannelId,
    FailedToRetrieveSdkSettings,
    Failure,
    MessagingNotEnabled,
}

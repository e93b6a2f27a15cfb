/*
 * LocalMessagingService reports NoUser while signed out, FailedToFetch without an answer.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public enum UnreadCountError
{
    NoUser,
    FailedToFetch,
    NoConversation,
}

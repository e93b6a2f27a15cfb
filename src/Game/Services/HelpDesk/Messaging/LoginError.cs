/*
 * Reasons for a failed sign-in; HelpDeskSignIn retries only after ExpiredJwt.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public enum LoginError
{
    UnknownFailure,
    InvalidJwt,
    DifferentUserAlreadyLoggedIn,
    RequestedUserAlreadyLoggedIn,
    UserNotFound,
    ExpiredJwt,
}

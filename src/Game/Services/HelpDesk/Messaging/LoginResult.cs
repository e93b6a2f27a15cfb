/*
 * Outcome of LoginAsync; ErrorMessage may be null even on failure, as with ExpiredJwt.
 */
namespace Tilewind.Services.HelpDesk.Messaging;

public readonly record struct LoginResult(bool IsSuccess, LoginError? Error = null, string? ErrorMessage = null);

namespace Tilewind.Backend.Records.Chat;

/// <summary>Why help could not be sent.</summary>
public enum BCSendHelpError
{
    BadRequest = 0,
    NotInTeam = 1,
    MemberDoesntExists = 2,
}

namespace Tilewind.Player.Login;

/// <summary>Services with which a player can sign in.</summary>
public enum AccountType
{
    None = 0,
    GameCenter = 1,
    Google = 2,
    Facebook = 3,
    Line = 4,
    Apple = 5,
}

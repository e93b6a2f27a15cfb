/*
 * Gives callers the account's profile through a getter, so they cannot replace it.
 */
namespace Tilewind.Player;

public partial interface IAccountManager
{
    Profile Profile { get; }
}

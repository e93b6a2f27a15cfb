using Tilewind.App.Contexts;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Charges once for a founded team, also if the answer of the server is lost or the program ends before it.</summary>
/// <remarks>A founding stays open until the server has said whether there is a team.</remarks>
internal sealed class TeamFounding(IContext context)
{
    public const string Family = "create_team";

    private const string Team = "team";

    private readonly UnansweredClaims _claims = new(context, "founding_");
    private readonly TeamWallet _wallet = new(context);

    /// <summary>Whether an earlier founding is open.</summary>
    public bool IsOpen => _claims.List().Length > 0;

    /// <summary>The team may be founded once the task has completed.</summary>
    public Task BeginAsync() => _claims.AddAsync(Team);

    /// <summary>Leaves the founding open, because the server has not answered.</summary>
    public void GiveUp() => _claims.GiveUp(Team);

    /// <summary>Closes the founding, and charges the price if there is a team.</summary>
    public void Close(bool isFounded, Dictionary<string, long> price)
    {
        if (isFounded && _wallet.CanPay(price))
            _wallet.Pay(price, Family);

        _claims.Remove(Team);
    }
}

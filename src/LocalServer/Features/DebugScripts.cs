/*
 * Ends the caller's session or changes the currency amounts stored for the caller's player; both
 * scripts return null.
 */
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>The scripts that the developers' panels call.</summary>
public sealed class DebugScripts : ServerFeature
{
    private static readonly StateKey<Dictionary<string, long>> s_currencies = new("debugCurrencies");

    protected internal override void Register(Routes routes)
    {
        routes.Script("/debug/InvalidateSession", call =>
        {
            Feature<Sessions>().End(call.Session!.Id);
            return null;
        });
        routes.Script("/debug/SetCurrency", call =>
        {
            Dictionary<string, long> given = State.Of(s_currencies, call.Player.Id);
            foreach (Change? change in call.Optional<List<Change?>>("currencies") ?? [])
            {
                Refusal.Unless(change?.Uid is not null, Reason.BadInput, "A currency has no id");
                // With 50 stored, an amount of 20 gives 70, or 20 if Reset is set. An unknown
                // currency counts from 0, and a repeated id builds on the change before it.
                given[change.Uid] = change.Amount + (change.Reset ? 0 : given.GetValueOrDefault(change.Uid));
            }

            return null;
        });
    }

    private sealed record Change(string? Uid, long Amount, bool Reset);
}

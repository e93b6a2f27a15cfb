/*
 * Reads and edits the player's test-to-group dictionary in place, in the player's own data object;
 * saving it is left to the caller.
 */
namespace Tilewind.Player;

/// <summary>The groups of the A/B tests to which the player belongs.</summary>
public static class PlayerTestGroups
{
    extension(IPlayer player)
    {
        // The dictionary must already exist: the null-forgiving operator checks nothing at run
        // time.
        private Dictionary<string, string> AbTestGroups => player.PlayerDO.ActiveAbTestGroups!;

        // A test has one group, so adding it again replaces the earlier group.
        public void AddAbTestGroup(string test, string group) => player.AbTestGroups[test] = group;

        public void RemoveAbTestGroup(string test) => player.AbTestGroups.Remove(test);

        public void RemoveMissingAbTestGroups(Predicate<string> isPresent)
        {
            // ToList ends the key enumeration before the first removal.
            foreach (string test in player.AbTestGroups.Keys.Where(test => !isPresent(test)).ToList())
                player.RemoveAbTestGroup(test);
        }

        public bool ContainsAbTest(string test) => player.AbTestGroups.ContainsKey(test);

        public string? GetActiveGroupFor(string test) => player.AbTestGroups.GetValueOrDefault(test);

        public bool BelongsToAbTestGroup(string test, string group) => player.GetActiveGroupFor(test) == group;

        // Evaluated lazily, so the entries are read only on enumeration.
        public IEnumerable<(string Test, string Group)> GetActiveAbTestGroups() =>
            player.AbTestGroups.Select(static entry => (entry.Key, entry.Value));
    }
}

/*
 * Records in the saved player which modals, tutorial steps and interactions have happened, and
 * which group the player has in each A/B test. Modal visits also raise ModalVisited, once for each
 * new name. The test group methods share one dictionary from test to group, so a test has at most
 * one group.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Player;

// Markers of what the player has seen, and the player's test groups.
public partial class Player
{
    public event Action<string>? ModalVisited;

    private Dictionary<string, string> AbTestGroups => PlayerDO.ActiveAbTestGroups!;

    public bool IsVisited(string name) => TutorialPersistentData.VisitedModals!.Contains(name);

    /// <summary>
    /// The enum member's name is what gets saved, so renaming a member makes its earlier visits
    /// unknown.
    /// </summary>
    public void MarkAsVisited(ModalsType modalType) => MarkAsVisited(modalType.ToString());

    public void MarkAsVisited(string? name)
    {
        // A known name stops here, which prevents duplicate entries and repeated events.
        if (name is null || IsVisited(name))
            return;

        TutorialPersistentData.VisitedModals!.Add(name);
        ModalVisited?.Invoke(name);
    }

    public void CompleteTutorialStep(string step) => TutorialPersistentData.StepsCompletedDict![step] = 1;

    /// <summary>
    /// Only the key counts; the stored 1 is not looked at.
    /// </summary>
    public bool HasCompletedTutorialStep(string step) => TutorialPersistentData.StepsCompletedDict!.ContainsKey(step);

    public void AddNuxStepCompleted(string name) => PlayerDO.CurrentNuxStep!.Add(name);

    public bool IsNuxStepCompleted(string name) => PlayerDO.CurrentNuxStep!.Contains(name);

    public void IncreaseNuxStages() => PlayerDO.NuxCompleted++;

    /// <summary>
    /// Gives -1 for a system with no recorded interaction.
    /// </summary>
    public double GetLastInteractionTimestamp(string system) =>
        PlayerDO.LastInteractionTimestamps!.GetValueOrDefault(system, -1);

    public void UpdateLastInteractionTimestamp(string system, double timestamp) =>
        PlayerDO.LastInteractionTimestamps![system] = timestamp;

    public void AddAbTestGroup(string test, string group) => AbTestGroups[test] = group;

    public void RemoveAbTestGroup(string test) => AbTestGroups.Remove(test);

    public void RemoveMissingAbTestGroups(Predicate<string> isPresent)
    {
        // ToList takes the matching keys first, so the removals don't disturb the enumeration.
        foreach (string test in AbTestGroups.Keys.Where(test => !isPresent(test)).ToList())
            RemoveAbTestGroup(test);
    }

    public bool ContainsAbTest(string test) => AbTestGroups.ContainsKey(test);

    public string? GetActiveGroupFor(string test) => AbTestGroups.GetValueOrDefault(test);

    /// <summary>
    /// A test without a group yields null, which equals no actual group name.
    /// </summary>
    public bool BelongsToAbTestGroup(string test, string group) => GetActiveGroupFor(test) == group;

    public IEnumerable<(string Test, string Group)> GetActiveAbTestGroups() =>
        AbTestGroups.Select(static entry => (entry.Key, entry.Value));
}

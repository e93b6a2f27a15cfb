using System.Text.Json;

namespace Tilewind.Match3.Model.Goals;

// Converts the goals to and from their stored form.
public sealed partial class GoalState
{
    /// <summary>Goals as text, by their names.</summary>
    public static class Serlializer
    {
        public static string ToJson(GoalState state) => JsonSerializer.Serialize(state._state);

        public static GoalState FromJson(string text) =>
            new(JsonSerializer.Deserialize<Dictionary<GoalType, int>>(text) ?? []);
    }
}

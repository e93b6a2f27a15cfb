namespace Tilewind.Match3.Evaluation;

/// <summary>A stored list of the weights that the bot gives to the consequences of a move.</summary>
public sealed class AiConfigObject
{
    public List<Pair> DataList { get; set; } = [];

    public void Replace(ConsequenceState state)
    {
        DataList.Clear();
        foreach ((ConsequenceType type, float value) in state.TuplesEnum)
            DataList.Add(new Pair { Type = type, Value = value });
    }

    /// <summary>Converts the list to a state. A consequence that is listed twice is an error.</summary>
    public ConsequenceState ToConsequenceState()
    {
        ConsequenceState state = new();
        foreach (Pair pair in DataList)
            state.Add(pair.Type, pair.Value);

        return state;
    }

    public sealed class Pair
    {
        public ConsequenceType Type { get; set; }

        public float Value { get; set; }
    }
}

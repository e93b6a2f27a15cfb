using FBConfig;

namespace Tilewind.Meta.Narrative;

/// <summary>The phrases of a dialog that are still to be said.</summary>
public sealed class Dialog
{
    private readonly Queue<Phrase> _messages = new();

    public bool IsNotEmpty => _messages.Count > 0;

    /// <summary>Queues the phrases by their order.</summary>
    public void Generate(Func<int, Phrase?> phraseAt, int count)
    {
        foreach (Phrase phrase in Enumerable.Range(0, count).Select(phraseAt).OfType<Phrase>().OrderBy(static next => next.Order))
            _messages.Enqueue(phrase);
    }

    public Phrase GetMessage() => _messages.Dequeue();

    public void Clear() => _messages.Clear();
}

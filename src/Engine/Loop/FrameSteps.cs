namespace Engine.Loop;

/// <summary>Calls that run at one place of the frame, ordered by number and then by when they were added.</summary>
public sealed class FrameSteps
{
    private readonly List<Step> _steps = [];
    private readonly List<Step> _added = [];
    private bool _hasRemoved;

    /// <summary>Adds a call that gets the game time and the real time of the frame, in seconds.</summary>
    public void Add(int order, Action<float, float> run) => _added.Add(new Step(order, run));

    public void Remove(Action<float, float> run)
    {
        if (_added.RemoveAll(step => step.Run == run) > 0)
            return;

        int place = _steps.FindLastIndex(step => step.Run == run);
        if (place < 0)
            return;

        _steps[place] = _steps[place] with { Run = null };
        _hasRemoved = true;
    }

    internal void Run(float delta, float unscaledDelta)
    {
        Tidy();
        for (int i = 0; i < _steps.Count; i++)
        {
            try
            {
                _steps[i].Run?.Invoke(delta, unscaledDelta);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, this);
            }
        }
    }

    private void Tidy()
    {
        if (_hasRemoved)
            _steps.RemoveAll(static step => step.Run is null);

        _hasRemoved = false;
        foreach (Step step in _added)
        {
            int place = _steps.Count;
            while (place > 0 && _steps[place - 1].Order > step.Order)
                place--;

            _steps.Insert(place, step);
        }

        _added.Clear();
    }

    private readonly record struct Step(int Order, Action<float, float>? Run);
}

namespace Engine.Loop;

/// <summary>Systems that run at one place of the frame, ordered by number.</summary>
public sealed class FrameSteps
{
    private readonly List<(int Order, Action<float, float> Run)> _steps = [];

    /// <summary>Adds a step that gets the game time and the real time of the frame, in seconds.</summary>
    public void Add(int order, Action<float, float> run)
    {
        int place = _steps.FindIndex(step => step.Order > order);
        _steps.Insert(place < 0 ? _steps.Count : place, (order, run));
    }

    public void Remove(Action<float, float> run) => _steps.RemoveAll(step => step.Run == run);

    internal void Run(float delta, float unscaledDelta)
    {
        for (int i = 0; i < _steps.Count; i++)
        {
            try
            {
                _steps[i].Run(delta, unscaledDelta);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure, this);
            }
        }
    }
}

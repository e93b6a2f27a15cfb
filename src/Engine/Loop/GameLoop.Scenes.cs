using System.Numerics;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Loop;

public sealed partial class GameLoop
{
    private readonly List<(EngineObject Thing, double Due)> _marked = [];
    private CancellationTokenSource _scene = new();
    private Action? _nextScene;
    private readonly List<(UiRect Rect, Vector2 Size)> _resized = [];

    /// <summary>The objects of the old scene are gone, those of the new one not made yet.</summary>
    public event Action? SceneUnloaded;

    /// <summary>Cancelled when the scene is replaced.</summary>
    public CancellationToken SceneToken => _scene.Token;

    /// <summary>Replaces the scene at the end of the frame. Objects marked to be kept stay.</summary>
    public void LoadScene(Action build) => _nextScene = build;

    internal void DestroyLater(EngineObject thing, float delaySeconds) =>
        _marked.Add((thing, delaySeconds <= 0 ? double.MinValue : Now + delaySeconds));

    private void DestroyMarked()
    {
        if (_marked.Count == 0)
            return;

        // What a destroy hook marks in turn goes in the same frame.
        for (int i = 0; i < _marked.Count; i++)
        {
            (EngineObject thing, double due) = _marked[i];
            if (due > Now)
                continue;

            if (thing is SceneObject sceneObject)
                sceneObject.DestroyNow();
            else if (thing is Component component)
                component.DestroyNow();
        }

        _marked.RemoveAll(static mark => mark.Thing.Destroyed);
    }

    private void ChangeScene()
    {
        if (_nextScene is not { } build)
            return;

        _nextScene = null;
        foreach (Transform root in RootTransforms.ToArray())
        {
            if (!root.SceneObject.KeepAcrossScenes)
                root.SceneObject.DestroyNow();
        }

        CancellationTokenSource old = _scene;
        _scene = new CancellationTokenSource();
        old.Cancel();
        Guard(static loop => loop.SceneUnloaded?.Invoke(), this);
        Guard(build, this);
    }

    /// <summary>Tells components that the size of their rectangle changed; true when there were any.</summary>
    private bool NotifyRectChanges()
    {
        bool any = false;
        foreach (Component component in _rectWatchers.Current())
        {
            if (component.Transform is not UiRect rect)
                continue;

            Vector2 before = rect.SizeAtLayout;
            _resized.Add((rect, rect.Size));
            if (!component.Running || float.IsNaN(before.X) || before == rect.Size)
                continue;

            any = true;
            Guard(static watcher => watcher.CallRectChanged(), component);
        }

        foreach ((UiRect rect, Vector2 size) in _resized)
            rect.SizeAtLayout = size;

        _resized.Clear();
        return any;
    }
}

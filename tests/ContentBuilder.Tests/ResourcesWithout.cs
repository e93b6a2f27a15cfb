using Engine.Drawing;
using Engine.Scene;
using Tilewind.App.Audio;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Render;

namespace Tilewind.ContentBuilder.Tests;

/// <summary>The art of a board but for one template; remembers what was asked for.</summary>
internal sealed class ResourcesWithout(string? missing) : IMatch3SharedResourceProvider
{
    private readonly StageResources _all = new();

    public HashSet<string> Asked { get; } = [];

    public AudioContextSettings? GetAudioContext(string name) => _all.GetAudioContext(name);

    public Sprite? GetSprite(string name) => _all.GetSprite(name);

    public SceneObject? GetPrefab(string name)
    {
        Asked.Add(name);
        return name == missing ? null : _all.GetPrefab(name);
    }
}

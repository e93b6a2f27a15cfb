/*
 * Serves sprites and objects by key from lists authored in a template. The first lookup turns the
 * lists into dictionaries, and later lookups read only those, so changes to the lists after that
 * have no effect.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.Episodes;

namespace Tilewind.Levels.Characters;

/// <summary>Provides the assets that a template lists to a stand-alone scene. Keys must be unique.</summary>
public sealed class EditorCityAssetsProvider : QzvComponent, ICityAssetsProvider
{
    [Authored]
    internal List<StringSpritePair> _namedSprites = [];

    [Authored]
    internal List<StringSceneObjectPair> _namedObjects = [];

    [Authored]
    internal List<StringSceneObjectPair> _cityBackgrounds = [];

    private Dictionary<string, Sprite?> _spriteMap = [];
    private Dictionary<string, SceneObject?> _objectMap = [];
    private bool _initialized;

    public T? GetGenericAsset<T>(string key)
        where T : class
    {
        Initialize();
        // An unknown key, or an object that is not a T, gives null.
        return _objectMap.GetValueOrDefault(key) as T;
    }

    public Sprite? GetSprite(string key, bool logError = true)
    {
        Initialize();
        return _spriteMap.GetValueOrDefault(key);
    }

    public Task<Sprite?> GetSceneSnapshot(string key) => throw new NotImplementedException();

    public Task<Sprite?> GetSceneIcon(string key) => throw new NotImplementedException();

    public string GetStateDetails() => "";

    private void Initialize()
    {
        if (_initialized)
            return;

        _spriteMap = _namedSprites.ToDictionary(static pair => pair.Key, static pair => pair.Value);
        // Objects and backgrounds share one map, so a key used in both lists makes ToDictionary
        // throw, just as a repeat within one list does.
        _objectMap = _namedObjects.Concat(_cityBackgrounds).ToDictionary(static pair => pair.Key, static pair => pair.Value);
        _initialized = true;
    }
}

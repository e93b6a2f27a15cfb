using Tilewind.Core.Containers;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.Boosters;

/// <summary>Maps each booster to its sprite.</summary>
public sealed class BoosterItemDict : SerializableDictionary<BoosterItem, Sprite>;

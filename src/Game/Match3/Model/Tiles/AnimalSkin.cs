namespace Tilewind.Match3.Model.Tiles;

/// <summary>The animals that frames hold.</summary>
public enum AnimalSkin
{
    Cat = 0,
    Dog = 1,
    Bird = 2,
    Panda = 3,
    Pig = 4,
    Rabbit = 5,
    Squirrel = 6,
}

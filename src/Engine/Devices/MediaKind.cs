/*
 * Tells pictures and videos from other media; an unset value reads as Other.
 */
namespace Engine.Devices;

public enum MediaKind
{
    Other = 0,
    Picture = 1,
    Video = 2,
}

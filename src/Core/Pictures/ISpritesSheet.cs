/*
 * Finds the sprites of one sheet by name, with null as a possible answer, and is released as a
 * whole.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Pictures;

public interface ISpritesSheet : IReleasable
{
    Sprite? GetSpriteBy(string name);
}

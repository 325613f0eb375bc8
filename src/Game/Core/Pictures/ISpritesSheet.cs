/*
 * A releasable set of sprites found by name, null if missing.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Core.Pictures;

public interface ISpritesSheet : IReleasable
{
    Sprite? GetSpriteBy(string name);
}

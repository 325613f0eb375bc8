/*
 * Lets a caller watch running work by asking, without a callback.
 */
namespace Viruzurive.Game.Core.Assets;

public interface IAsyncOperation
{
    bool done { get; }
    float progress { get; }
}

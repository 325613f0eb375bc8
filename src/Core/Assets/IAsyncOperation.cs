/*
 * Lets a caller poll a running operation for its progress and end.
 */
namespace Viruzurive.Core.Assets;

public interface IAsyncOperation
{
    bool done { get; }
    float progress { get; }
}

/*
 * Hands out the entries of the loading screen by their index.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfoRepository
{
    int totalElements { get; }
    IProgressInfo GetByIndex(int index);
}

/*
 * Keeps the loading screen's entries in the order in which they were added. ProgressModel saves
 * positions in this list to the preferences, so another order makes a saved number mean another
 * hero.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfoRepository
{
    int totalElements { get; }
    IProgressInfo GetByIndex(int index);
}

public sealed class ProgressInfoRepository : ObjectUnderProfiler, IProgressInfoRepository
{
    private readonly List<IProgressInfo> infos = [];

    public int totalElements => infos.Count;

    /// <summary>
    /// Throws for an index outside 0 to totalElements - 1, so ProgressModel checks a saved index
    /// before it comes here.
    /// </summary>
    public IProgressInfo GetByIndex(int index) => infos[index];

    public void AddInfo(IProgressInfo info) => infos.Add(info);
}

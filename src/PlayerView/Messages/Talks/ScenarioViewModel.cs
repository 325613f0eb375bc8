/*
 * Gives access to the provinces of the chapters that were read, in the order of the chapters' ids.
 */
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>The chapters whose provinces could be read.</summary>
public interface IScenarioViewModel
{
    IEnumerable<(int Id, string NameId)> GetChapters();
    IProvincesConfig? GetProvincesConfig(int chapterId);
}

public sealed class ScenarioViewModel(IReadOnlyDictionary<(int Id, string NameId), IProvincesConfig> chapterProvinces)
    : ObjectUnderProfiler,
        IScenarioViewModel
{
    public IEnumerable<(int Id, string NameId)> GetChapters() => chapterProvinces.Keys.OrderBy(static chapter => chapter.Id);

    /// <summary>
    /// The key also holds the name, so a search by id alone has to walk through the entries.
    /// Without a match the default pair is returned, whose Value is null.
    /// </summary>
    public IProvincesConfig? GetProvincesConfig(int chapterId) =>
        chapterProvinces.FirstOrDefault(chapter => chapter.Key.Id == chapterId).Value;
}

/*
 * Lists the talks of the campaign's battles by chapter and replays those whose province or army
 * the player has beaten. Each battle's talk goes through FindTalk, which parses its text with the
 * one ScenarioSpeechProvider and drops a talk in which only the hero or Speakers.Nobody has lines.
 * GetTalks also yields talks that are still closed, marked by isOpen, and the Show methods check
 * the storage again before they play. Play then hands the talk, its speakers' service and its
 * landscape to the shared view.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;
using Viruzurive.Core.Talks;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Messages.Talks;

/// <summary>A talk that can be heard again.</summary>
/// <param name="speaker">The speaker whose portrait represents the talk.</param>
public sealed record HeardTalk(string nameId, string speaker, bool isOpen, Action Show);

/// <param name="mentor">The character who guides the player through the chapter.</param>
public sealed record HeardChapter(int id, string nameId, string mentor);

public interface IScenarioViewController
{
    /// <summary>The chapters of which the player has heard at least one talk.</summary>
    IEnumerable<HeardChapter> GetChapters();

    /// <summary>The talks of a chapter: first those of its provinces, then those of the armies that come there.</summary>
    IEnumerable<HeardTalk> GetTalks(int chapterId);

    /// <returns>False when the player hasn't heard the talk yet, or when there is nothing to hear.</returns>
    bool Show(int chapterId, int provinceId);
    bool ShowArmy(string armyId);
    int CountProvincesWithDialogs(int chapterId);
}

/// <summary>Replays the talks with which the campaign's battles began.</summary>
public sealed class ScenarioViewController(
    IScenarioViewModel model,
    ScenarioSpeechProvider talks,
    ScenarioViewViewLoader viewLoader,
    IWarmodeStorage storage,
    IHeroesRepository heroes,
    IEnemyArmiesConfig armies,
    ContentFolder content
) : ObjectUnderProfiler, IScenarioViewController
{
    /// <summary>
    /// One open talk is enough to list a chapter, and the search stops at the first. The mentor is
    /// the speaker of the chapter's farewell, so chapter 0 looks for "chapter_1_end"; without a
    /// farewell, the speaker of that first open talk stands in.
    /// </summary>
    public IEnumerable<HeardChapter> GetChapters() =>
        from chapter in model.GetChapters()
        let heard = GetTalks(chapter.Id).FirstOrDefault(static talk => talk.isOpen)
        where heard is not null
        select new HeardChapter(
            chapter.Id,
            chapter.NameId,
            talks.FindDialog(LastWords.FarewellOf(chapter.Id)) is { } farewell ? SpeakerOf(farewell) : heard.speaker
        );

    public IEnumerable<HeardTalk> GetTalks(int chapterId)
    {
        if (model.GetProvincesConfig(chapterId) is not { } provinces)
            yield break;
        for (int i = 0; i < provinces.provincesTotal; i++)
            if (FindTalk(provinces.GetScenarioSpeechAt(i)) is { } talk)
            {
                // The callback needs its own copy. The loop has a single i, which equals
                // provincesTotal once the loop is over, so a callback that captured i would ask
                // for a province that doesn't exist.
                int province = i;
                yield return new(
                    $"provinces/{provinces.GetProvinceNameAt(i)}",
                    SpeakerOf(talk),
                    GetProvinceWasConquestByUser(chapterId, i),
                    () => Show(chapterId, province)
                );
            }
        // An army belongs to a chapter when at least one of its destinations lies there, so an
        // army with destinations in two chapters is listed in both.
        foreach (
            string army in armies.availableArmies.Where(army =>
                armies.GetDestinations(army).Any(destination => destination.mapIndex == chapterId)
            )
        )
            if (FindTalk(armies.GetScenarioSpeechConfig(army)) is { } talk)
                yield return new(armies.GetNameId(army), SpeakerOf(talk), GetArmyWasConquestByUser(army), () => ShowArmy(army));
    }

    public bool Show(int chapterId, int provinceId)
    {
        if (!GetProvinceWasConquestByUser(chapterId, provinceId) || model.GetProvincesConfig(chapterId) is not { } provinces)
            return false;
        return Play(provinces.GetScenarioSpeechAt(provinceId), LandOf(provinces.GetProvinceMapAt(provinceId)));
    }

    public bool ShowArmy(string armyId)
    {
        if (!GetArmyWasConquestByUser(armyId))
            return false;
        // Where the army was beaten isn't stored, so the talk is shown at the army's first destination.
        IArmyDestination destination = armies.GetDestinations(armyId)[0];
        // A chapter whose provinces weren't read gives no map, which LandOf turns into "plain", so
        // the talk can still be played.
        string? map = model.GetProvincesConfig(destination.mapIndex)?.GetProvinceMapAt(destination.provinceId);
        return Play(armies.GetScenarioSpeechConfig(armyId), LandOf(map));
    }

    public int CountProvincesWithDialogs(int chapterId) =>
        model.GetProvincesConfig(chapterId) is { } provinces
            ? Enumerable.Range(0, provinces.provincesTotal).Count(province => FindTalk(provinces.GetScenarioSpeechAt(province)) is not null)
            : 0;

    /// <summary>
    /// Needs a talk with at least one line by someone other than the hero or Speakers.Nobody,
    /// because First throws without one. FindTalk returns only such talks.
    /// </summary>
    private static string SpeakerOf(ScenarioSpeechDialog talk) => talk.dialog.First(IsSpokenByOther).heroId;

    private static bool IsSpokenByOther(ScenarioSpeechPhrase line) => line.heroId is not (Speakers.Hero or Speakers.Nobody);

    private bool GetProvinceWasConquestByUser(int chapterId, int provinceId) => storage.GetProvinceWasConquestByUser(provinceId, chapterId);

    private bool GetArmyWasConquestByUser(string armyId) => storage.GetScenarioSpeechArmyConfigStatus(armyId) == "1";

    /// <summary>
    /// The result becomes a folder in the picture's path, so it must not be empty: no map, or a
    /// ground without a parallax group, gives "plain".
    /// </summary>
    private string LandOf(string? map) => string.IsNullOrEmpty(map) ? "plain" : GroundJson.Load(content, map).parallaxGroup ?? "plain";

    private ScenarioSpeechDialog? FindTalk(string battleTalks)
    {
        if (battleTalks.Length == 0)
            return null;
        // FindStartDialog takes no argument and reads what ParseScenario has just put into the
        // provider, so the two must stay together and in this order.
        talks.ParseScenario(battleTalks);
        return talks.FindStartDialog() is { } talk && talk.dialog.Any(IsSpokenByOther) ? talk : null;
    }

    private bool Play(string battleTalks, string land)
    {
        if (FindTalk(battleTalks) is not { } talk)
            return false;
        // The result tells only that the talk was found. The view may arrive later, and if it
        // can't be had, the calls below do nothing although Play returned true.
        viewLoader.FindView(view =>
        {
            view?.SetService(new ScenarioSpeechViewMetagameService(heroes));
            view?.SetPlace($"Metagame/Loading/{SpeakerOf(talk)}/{land}/scene");
            // Comes last, because it starts the dialog and opens the view, which by then needs its
            // service and its place.
            view?.Activate(talk);
        });
        return true;
    }
}

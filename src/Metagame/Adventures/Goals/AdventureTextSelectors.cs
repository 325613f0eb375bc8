/*
 * Chooses the text of a request and the fillings for its gaps. Both selectors take the candidates
 * from the settings and the texts already used from a storage, and leave the choice to
 * TextBag.Draw. Draw changes the storage only through the two callbacks it is given, which is why
 * one method serves both kinds of text.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures.Goals;

public interface IAdventureStaticTextSelector
{
    /// <returns>The key of a text; null when there is none for this type and chapter.</returns>
    string? Select(AdventureType goalType, int chapterIndex);
}

public interface IAdventureStaticTextParamsSelector
{
    /// <returns>One text for each gap.</returns>
    string[] Select(AdventureType goalType, int chapterIndex, string coreTextLocalizationId);
}

public sealed class AdventureStaticTextSelector(
    IAdventuresTypesConfig typesConfig,
    IAdventureStaticTextsUsageStorage textStorage,
    IRandom<int> random
) : ObjectUnderProfiler, IAdventureStaticTextSelector
{
    public string? Select(AdventureType goalType, int chapterIndex) =>
        typesConfig.GetAdventureStaticTexts(goalType, chapterIndex) is not { } texts
            ? null
            : TextBag.Draw(
                texts,
                textStorage.GetUsedStaticTexts(goalType, chapterIndex),
                random,
                () => textStorage.ClearUsedStaticTexts(goalType, chapterIndex),
                text => textStorage.AddUsedStaticText(goalType, chapterIndex, text)
            );
}

public sealed class AdventureStaticTextParamsSelector(
    IAdventuresTypesConfig typesConfig,
    IAdventureStaticTextsParamsUsageStorage paramsStorage,
    IRandom<int> random
) : ObjectUnderProfiler, IAdventureStaticTextParamsSelector
{
    /// <summary>
    /// Each gap has a history of its own, kept by type, chapter, text and position. A gap without
    /// candidates gets an empty text instead of being left out, since that would shift the later
    /// fillings into the wrong gaps.
    /// </summary>
    public string[] Select(AdventureType goalType, int chapterIndex, string coreTextLocalizationId) =>
        [
            .. typesConfig
                .GetAdventureStaticTextsParams(coreTextLocalizationId)
                .Select(
                    (texts, gap) =>
                        TextBag.Draw(
                            texts,
                            paramsStorage.GetUsedStaticTextsParams(goalType, chapterIndex, coreTextLocalizationId, gap),
                            random,
                            () => paramsStorage.ClearUsedStaticTextsParams(goalType, chapterIndex, coreTextLocalizationId, gap),
                            text => paramsStorage.AddUsedStaticTextParam(goalType, chapterIndex, coreTextLocalizationId, gap, text)
                        ) ?? ""
                ),
        ];
}

/// <summary>Draws texts by chance, so that each comes once before any comes again, and none comes twice in a row.</summary>
internal static class TextBag
{
    /// <returns>The text; null when there are none.</returns>
    public static string? Draw(
        IReadOnlyList<string> texts,
        IReadOnlyList<string> used,
        IRandom<int> random,
        Action forget,
        Action<string> remember
    )
    {
        if (texts.Count == 0)
            return null;
        // Except also drops duplicates, so listing a text twice doesn't make it likelier.
        string[] fresh = [.. texts.Except(used)];
        if (fresh.Length == 0)
        {
            // There are texts but no fresh ones, so the used list can't be empty. Its last entry
            // has to be the latest draw, and it is read before forget empties the storage.
            string last = used[^1];
            forget();
            // The latest text opens the new round as already used. After B, C, A the storage holds
            // just A, and the next draw is between B and C.
            remember(last);
            fresh = [.. texts.Where(text => text != last)];
            if (fresh.Length == 0)
                return last; // there is but one
        }
        string drawn = fresh[random.Range(0, fresh.Length)];
        remember(drawn);
        return drawn;
    }
}

/*
 * Checks the battle data in stages. Run loads the content and stops there if a file was lost. Then
 * CheckRecords compares the records with each other, and CheckTexts looks up their texts in each
 * language. Only when loading gave no fault does CheckBattles run the cast trial and the map
 * checks, because these work on the content as a battle would. For that time it replaces the
 * static GameService.Get, so nothing else may rely on that service meanwhile.
 */
using Viruzurive.Battle.Ai.Checks;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Texts;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Checks;

/// <summary>Loads all that battles read and finds every fault at once, before a player does.</summary>
public sealed class BattleContentCheck : IContentCheck
{
    private const string Heroes = "Configs/Heroes.json";
    private const string Objects = "Configs/Objects.json";
    private const string Tokens = "Configs/Tokens.json";
    private const string Titans = "Configs/TitanDataHolder.json";
    private const string Levels = "Configs/HeroKindredLevels.json";
    private const string SpellMods = "Configs/SpellModsConfig.json";
    private const string Commands = "Configs/Commands.json";
    private const string Maps = "Configs/Maps";

    private static readonly IntVector2[] facings = [new(0, -1), new(-1, 0), new(0, 1), new(1, 0)];

    public void Run(ContentReport report)
    {
        // isSound falls with any fault while loading, isWhole only when a whole file is lost. A
        // bad record thus still lets the record and text checks run, but not the battles.
        bool isSound = true,
            isWhole = true;
        BattleContent content = BattleContent.Load(report.Content, fault =>
        {
            isSound = false;
            isWhole &= !fault.isFileLost;
            report.Fault(fault);
        });
        // The result is dropped. Calling it here means that a fault it hands to the callback still
        // counts before isWhole is read.
        content.commands();
        if (!isWhole)
            return;
        // Spreading into an array runs both lazy checks to their end now, before CheckBattles puts
        // another GameService in place.
        ContentFault[] faults = [.. CheckRecords(content), .. CheckTexts(report.Content, content)];
        // Faults from CheckRecords or CheckTexts don't clear isSound, so the battles are still
        // tried after them. Reasons are written without a full stop, because it is added here.
        foreach (ContentFault fault in isSound ? [.. faults, .. CheckBattles(report, content)] : faults)
            report.Fault(fault.File, fault.Path, fault.Reason + ".");
        report.Count("heroes", content.heroes.Count);
        report.Count("spells", content.spells.Count);
        report.Count("behaviours", content.aiSchemes.Count);
        report.Count("landscape objects", content.objects.Count);
    }

    public static IEnumerable<ContentFault> CheckRecords(BattleContent content)
    {
        foreach (ContentFault fault in Doubled(content.heroes.Select(hero => hero.id), Heroes, "heroes"))
            yield return fault;
        foreach (ContentFault fault in Doubled(content.objects.Select(thing => thing.id), Objects, "objects"))
            yield return fault;
        foreach (ContentFault fault in Doubled(content.tokens.Select(token => token.id), Tokens, "tokens"))
            yield return fault;
        foreach (ContentFault fault in Doubled(content.kindredLevels.Select(level => level.level.ToString()), Levels, "levels"))
            yield return fault;
        foreach (ContentFault fault in Doubled(content.spellMods.Select(mod => mod.spellMod), SpellMods, "spellMods"))
            yield return fault;
        foreach (ContentFault fault in Doubled(content.commands().Select(command => command.id), Commands, "commands"))
            yield return fault;
        foreach (HeroPropertiesSrc hero in content.heroes)
        foreach (string reason in FaultsOf(hero, content))
            yield return new(Heroes, hero.id, reason);
        foreach (ContentFault fault in new SpellCheck(content).Run())
            yield return fault;
        foreach (ContentFault fault in new AiCheck(content).Run())
            yield return fault;
        foreach (LandscapeObject thing in content.objects)
            if (thing.sizeX < 1 || thing.sizeY < 1)
                yield return new(Objects, thing.id, "it needs a size of at least 1 by 1");
        foreach (TokenProperties token in content.tokens)
            if (token.resources.Count == 0)
                yield return new(Tokens, token.id, "it gives nothing");
        // FirstOrDefault gives null for a placement without a record, and then all four facings
        // are reported. Of several records for one placement only the first is looked at.
        foreach (TitanPlacement placement in Enum.GetValues<TitanPlacement>())
        foreach (IntVector2 facing in facings)
            if (content.titans.FirstOrDefault(titan => titan.placement == placement)?.GetDirectionData(facing) is null)
                yield return new(Titans, placement.ToString(), $"the facing {facing} is missing");
    }

    /// <summary>
    /// Finds multipliers that aren't 1. Spells change battle values by attribute points, which only works when both use the same scale.
    /// </summary>
    public static IEnumerable<ContentFault> CheckNumbers(IBattleGameConfig config, string file)
    {
        (string Name, float Value)[] multipliers =
        [
            (nameof(config.allStatMod), config.allStatMod),
            (nameof(config.mightStatMod), config.mightStatMod),
            (nameof(config.regenerationStatMod), config.regenerationStatMod),
            (nameof(config.intelligenceStatMod), config.intelligenceStatMod),
            (nameof(config.luckStatMod), config.luckStatMod),
            (nameof(config.dexterityStatMod), config.dexterityStatMod),
        ];
        // The comparison is exact, so 1.01 is a fault, and so is 0.
        return multipliers
            .Where(multiplier => multiplier.Value != 1)
            .Select(multiplier => new ContentFault(file, multiplier.Name, "it must be 1"));
    }

    private static IEnumerable<string> FaultsOf(HeroPropertiesSrc hero, BattleContent content)
    {
        if (hero.id != hero.id.TechName())
            yield return "an id is written in capitals without blanks";
        // For a system character only the form of the id counts; kindred, level and steps aren't
        // looked at.
        if (hero.systemCharacter)
            yield break;
        foreach (string name in (string[])[hero.raceName, hero.className, hero.kindredName])
            if (Kindred.Get(name) == Kindred.Name.NONE)
                yield return $"there is no race, class or kindred '{name}'";
        // An initialLevel of 0 or below is looked up as level 1, so such a hero passes as long as
        // the list has level 1.
        if (content.kindredLevels.All(level => level.level != Math.Max(hero.initialLevel, 1)))
            yield return $"{Levels} has no level {hero.initialLevel}";
        // A titan's other cells are only marked around the cell on which it was placed, so it must never move.
        if (hero.titan && (hero.speed != 0 || hero.Movepoints != 0))
            yield return "titans never move: speed and Movepoints must be 0";
        if (!hero.titan && hero.speed < 1 && hero.Movepoints < 1)
            yield return "it can't take a step";
    }

    private static IEnumerable<ContentFault> CheckTexts(ContentFolder folder, BattleContent content)
    {
        TextSheets texts = new(folder);
        foreach (string language in texts.languages)
        {
            // The lookups below depend on the language set here. RunTexts is lazy, so its faults
            // must be drawn before the next language is set, as this loop does.
            texts.language = language;
            foreach (ContentFault fault in new SpellCheck(content).RunTexts(texts))
                yield return fault;
            // An empty key asks for no text and passes. Any other key is a fault in each language
            // where its text is missing or empty.
            foreach (HeroPropertiesSrc hero in content.heroes)
            foreach (string key in (string[])[hero.locId, hero.locShortNameId, hero.locDescId, hero.locSloganId])
                if (key.Length > 0 && string.IsNullOrEmpty(texts.Find(key)))
                    yield return new(Heroes, hero.id, $"there is no text '{key}' in '{language}'");
        }
    }

    /// <summary>
    /// Returns a finished list, not a lazy sequence, because the trials need the GameService that
    /// is in place only until the finally block runs.
    /// </summary>
    private static List<ContentFault> CheckBattles(ContentReport report, BattleContent content)
    {
        GameService? before = GameService.Get;
        GameService.Get = null;
        new GameService(content, new BattleGameConfig()).Start();
        try
        {
            List<ContentFault> faults = [.. CastTrial.Run(content)];
            // Ordinal order gives the same sequence of faults, however the file system lists the
            // maps.
            foreach (string path in Directory.GetFiles(report.Content.PathOf(Maps), "*.json").Order(StringComparer.Ordinal))
            {
                string file = $"{Maps}/{Path.GetFileName(path)}";
                report.Count("maps", 1);
                try
                {
                    faults.AddRange(new MapCheck(file, StrictJson.ReadFile<GroundJson>(path), content).Run());
                }
                catch (ContentException unreadable)
                {
                    // An unreadable map goes straight to the report, ahead of the gathered faults,
                    // and the loop goes on with the next map.
                    report.Fault(unreadable);
                }
            }
            return faults;
        }
        finally
        {
            GameService.Get = before;
        }
    }

    /// <summary>
    /// For the ids A, B, A it yields a single fault, saying that 'A' stands there 2 times. Ids that
    /// differ only in case are different ids.
    /// </summary>
    private static IEnumerable<ContentFault> Doubled(IEnumerable<string> ids, string file, string path) =>
        ids.CountBy(id => id)
            .Where(id => id.Value > 1)
            .Select(id => new ContentFault(file, path, $"'{id.Key}' stands there {id.Value} times"));
}

/*
 * Checks that a battle can be written to bytes, read back and played on, and how saves are kept in
 * slots. The nested Battles helper starts the game service on real content, creates a match either
 * new or from a save, and turns a running one back into bytes. The service and the current match
 * are static, so one helper must be disposed before the next is made. Other tests cover damaged
 * slots, content that has since been removed, and the choice of the starting side.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Stores;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class SaveTests
{
    private static readonly BattleContent content = BattleContent.Load(ContentFolder.Find());
    /// <summary>
    /// The tests pick units by their place in these lists: team1.units[0] is WREN, and
    /// team2.units[1] is BONE_REAPER.
    /// </summary>
    private static readonly LevelConfig level = new()
    {
        levelName = "meadow_ford",
        player = ["WREN", "ALDOUS", "MOREL"],
        enemy = ["VILLAGE_GUARD", "BONE_REAPER"],
    };

    /// <summary>Saves on players' devices are read by these field numbers, so the numbers must never change.</summary>
    [Fact]
    public void The_message_has_its_field_numbers()
    {
        MatchSave save = new()
        {
            uniqIdIndexTeam = 2,
            lastShownRound = 5,
            doubleExperienceMode = true,
            context = new() { activeUnit = "A", winner = -1 },
        };
        save.ground = new()
        {
            tokens =
            {
                new()
                {
                    pos = new(3, 4),
                    id = 7,
                    tokenId = "FIRE",
                },
            },
        };
        // csharpier-ignore
        byte[] expected =
        [
            0x08, 2, 0x22, 14, 0x12, 1, (byte)'A', 0x20, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF,
            1, 0x32, 16, 0x0A, 14, 0x0A, 4, 0x08, 3, 0x10, 4, 0x10, 7, 0x1A, 4, (byte)'F', (byte)'I',
            (byte)'R', (byte)'E', 0x68, 5, 0x70, 1,
        ];
        // Each tag is the field number times 8 plus the wire type: 0x08 is field 1 as a varint,
        // 0x22 is field 4 with a length, and 0x68 is field 13. The winner -1 takes ten bytes
        // because a negative varint is extended to 64 bits. Fields that were not set leave no
        // bytes.
        Assert.Equal(expected, SaveFormat.Write(save));
        // Writing again what was read shows that reading loses none of these fields.
        Assert.Equal(expected, SaveFormat.Write(SaveFormat.Read(expected)));
    }

    [Fact]
    public void A_battle_goes_on_as_it_was_left()
    {
        using Battles battles = new();
        (Context context, Match match) = battles.Create(null);
        Unit wren = match.team1.units[0];
        Unit aldous = match.team1.units[1];
        Unit guard = match.team2.units[0];
        GameService.GameControl.MovePlayerLogic(match.ground.GetCell(4, 4)!, guard, pickupToken: true);
        // Zero health alone does not take the guard off the field. The death is registered first,
        // then the graves are removed, and only then can Aldous be put on the cell.
        guard.hp = 0;
        GameService.GameControl.RegisterDeaths(context, wren);
        GameService.GameControl.RemoveGraves(match);
        // Aldous now stands where the guard fell, and has values that come from no bonus. The save must hold both.
        aldous.SetPos(guard.pos);
        aldous.might += 3;
        // The current and the initial might are raised by different amounts, so neither can be
        // worked out from the other on loading.
        aldous.upgrade.initial.might += 1;
        wren.usedSpells.Add("WREN_TWIN_CUT");
        wren.lastCritModifier = 12;

        byte[] saved = battles.Save(context);
        (Context resumed, Match again) = battles.Create(SaveFormat.Read(saved));

        // Equal bytes show that loading kept what was written, but not that enough was written, so
        // the next two checks look at the live match.
        Assert.Equal(saved, battles.Save(resumed));
        // The dead guard was saved with this same position and must not take the cell back from
        // Aldous.
        Assert.Equal("ALDOUS", again.ground.GetCell(guard.pos)!.unit?.name);
        Assert.Equal(["VILLAGE_GUARD"], again.team2.deadUnits.Select(unit => unit.name));
    }

    [Fact]
    public void What_the_game_no_longer_has_is_left_out()
    {
        MatchSave save;
        using (Battles before = new())
        {
            (Context context, Match match) = before.Create(null);
            // Wren is made active because she is the hero who will be missing on loading.
            context.SetActiveUnit(match.team1.units[0]);
            foreach (string spell in (string[])["ANKHAR_BRAND", "MOREL_PUFFBALL"])
                match
                    .team2.units[1]
                    .RegisterBuff(
                        new()
                        {
                            target = match.team2.units[1],
                            spell = GameService.SpellManager.GetById(spell)!,
                            value = -1,
                            targetRound = 2,
                        }
                    );
            // The save goes through bytes, so it holds no objects of this match when the helper is
            // disposed.
            save = SaveFormat.Read(before.Save(context));
        }
        using Battles after = new(
            content with
            {
                heroes = [.. content.heroes.Where(hero => hero.id != "WREN")],
                tokens = [.. content.tokens.Where(token => token.id != "FIRE")],
                spells = [.. content.spells.Where(spell => spell.id != "ANKHAR_BRAND")],
            }
        );

        (Context goesOn, Match resumed) = after.Create(save);

        Assert.Equal(["ALDOUS", "MOREL"], resumed.team1.units.Select(unit => unit.name));
        // With the active unit gone, the turn goes to the other side's guard and not to Aldous.
        Assert.Equal("VILLAGE_GUARD", goesOn.activeUnit?.name);
        // Aldous moves from index 1 to index 0 but keeps his own saved position, not that of the
        // unit formerly at index 0.
        Assert.Equal(save.team1!.units[1].pos, resumed.team1.units[0].pos);
        Assert.Equal(["MOREL_PUFFBALL"], resumed.team2.units[1].buffs.Select(buff => buff.spell.id));
        // Other tokens must have survived, or the next check would pass on a field with no tokens
        // at all.
        Assert.Contains(resumed.ground.cells, cell => cell.token is not null);
        Assert.DoesNotContain(resumed.ground.cells, cell => cell.token?.tokenId == "FIRE");
        // Repeats are folded and the texts sorted, so neither the number of FIRE cells nor the
        // order of loading matters.
        Assert.Equal(
            ["Match.IngameLoad ~ unable to find token [FIRE]", "Unit() ~ not found [WREN]"],
            LoggedErrors.Take().Distinct().Order()
        );
    }

    [Fact]
    public void A_slot_is_read_only_while_a_battle_is_in_progress()
    {
        using Battles battles = new();
        (Context context, _) = battles.Create(null);
        PreferenceStore preferences = battles.Preferences;
        // The manager reads the time through this variable, so the test moves the clock by hand:
        // 17 - 5 = 12.
        float now = 5;
        IngameSaveManager manager = new(preferences, () => now);

        manager.InternalSave(0, context, new() { left = 9, active = true });
        now = 17;
        Assert.Equal(12, manager.GetTimeFromLastSave());
        preferences.SetBool("IsBattleInProgress", true);
        Assert.Equal((9, context.activeUnit!.slotId), (manager.Load(0)?.timeOut?.left, manager.Load(0)?.context?.activeUnit));

        // The added letters spoil the stored text. Loading then gives null instead of throwing,
        // and empties the slot.
        preferences.SetText("INGAME_0", "AAAA" + preferences.GetText("INGAME_0"));
        Assert.Null(manager.Load(0));
        Assert.Equal("", preferences.GetText("INGAME_0"));

        // The slot was just emptied, so it needs a new save for the checks of the flag to mean
        // anything.
        manager.InternalSave(0, context, null);
        preferences.SetBool("IsBattleInProgress", false);
        Assert.Null(manager.Load(0));
        preferences.SetBool("IsBattleInProgress", true);
        // Setting the flag again does not bring the save back: a load refused without it is final.
        Assert.Null(manager.Load(0));
    }

    [Fact]
    public void The_same_side_begins_at_most_two_battles_in_a_row()
    {
        using Battles battles = new();
        (_, Match match) = battles.Create(null);
        PreferenceStore preferences = battles.Preferences;
        // Each call gets the same preferences. The ids are one character long, so the joined
        // string has one character for each battle.
        string starts = string.Concat(Enumerable.Range(0, 400).Select(_ => GameService.GameControl.GetStartTeam(match, preferences).id));
        Assert.DoesNotContain("000", starts);
        Assert.DoesNotContain("111", starts);
        // Both sides must still get a fair share, here 40 to 60 percent of 400 starts; strict
        // alternation would pass too.
        Assert.InRange(starts.Count(side => side == '0'), 160, 240);
    }

    /// <summary>Battles of the game's own heroes on one of its maps.</summary>
    private sealed class Battles : IDisposable
    {
        private readonly FreshFolder folder = new();
        private readonly GroundJson map = GroundJson.Load(ContentFolder.Find(), level.levelName);

        public Battles(BattleContent? other = null)
        {
            Preferences = new(folder.path);
            // The static service is cleared before a new one is built, so nothing of an earlier
            // battle is carried over.
            GameService.Get = null;
            new GameService(other ?? content, new BattleGameConfig()).Start();
        }

        public PreferenceStore Preferences { get; }

        /// <summary>
        /// A null save begins a new battle. The match must exist before the teams and the map are
        /// prepared, and both steps need the same save.
        /// </summary>
        public (Context, Match) Create(MatchSave? save)
        {
            Context context = new();
            Match match = GameService.GameControl.CreateMatch(context, level, map, save);
            GameService.GameControl.PrepareTeamsAndMapForStart(context, save, Preferences);
            return (context, match);
        }

        /// <summary>
        /// The match and the context make their saves separately; the context's part is hung into
        /// the match's message before writing.
        /// </summary>
        public byte[] Save(Context context)
        {
            MatchSave save = context.match.IngameSave();
            save.context = context.IngameSave();
            return SaveFormat.Write(save);
        }

        /// <summary>
        /// The preferences live in the folder, so they are closed before it is removed. The static
        /// fields are then cleared for the next test.
        /// </summary>
        public void Dispose()
        {
            Preferences.Dispose();
            folder.Dispose();
            GameService.Get = null;
            CurrentBattle.SetMatch(null);
        }
    }
}

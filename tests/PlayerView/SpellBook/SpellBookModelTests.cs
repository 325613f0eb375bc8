/*
 * Checks the rules by which the spell book lets a spell rise: how a price text is read, how spells
 * of one element wait for each other, and how buildings and currencies are demanded. Most tests
 * build a SpellBookModel on a small repository and a storage that remembers nothing, and hand it
 * spells or a city through InitWith. One test uses the real game instead and raises its spells
 * until none can rise further.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.Tests.Player.City;

namespace Viruzurive.Tests.PlayerView.SpellBook;

public sealed class SpellBookModelTests
{
    /// <summary>
    /// Both colon and underscore part a name from its number, and spaces after a comma are dropped.
    /// An unreadable number counts as 0, while a name without any number is left out. The word
    /// "free" wipes out what stood before it, so "gold:10,free" leaves no gold.
    /// </summary>
    [Theory]
    [InlineData("gold:100, gems_5", "gold 100, gems 5")]
    [InlineData("gold:abc", "gold 0")]
    [InlineData("gold", "")]
    [InlineData("gold:10,free", "free 0")]
    [InlineData("", "")]
    public void Requirements_are_read_from_their_text(string text, string expected) =>
        Assert.Equal(
            expected,
            string.Join(
                ", ",
                new SpellBookModel(Repository(), new Levels()).ParseRequirements(text).Select(entry => $"{entry.Key} {entry.Value}")
            )
        );

    // The levels of three fire spells and a water spell; then which spells meet the requirements for their next level, and how many can be
    // improved.
    [Theory]
    [InlineData("2 2 1 0", "A:no B:no C:yes D:no", 2)]
    [InlineData("2 2 2 1", "A:yes B:yes C:yes D:yes", 4)]
    [InlineData("2 0 2 1", "A:no B:no C:no D:yes", 2)]
    [InlineData("3 3 3 3", "A:yes B:yes C:yes D:yes", 0)]
    public void A_spell_rises_only_with_the_others_of_its_element(string levels, string passes, int activities)
    {
        // In "2 2 1 0", C at 1 holds back A and B but may rise itself, and D has no rival in its
        // element yet fails because it is unlearnt. In these rows the count takes the spells that
        // pass and are below 3, plus those at 0: here C and D, hence 2. At "3 3 3 3" all pass, but
        // none has a level left.
        int[] given = [.. levels.Split(' ').Select(int.Parse)];
        SpellBookSample[] spells =
        [
            .. given.Select(
                (level, i) =>
                    new SpellBookSample($"{(char)('A' + i)}", i < 3 ? SpellSrc.SpellType.BOOK_FIRE : SpellSrc.SpellType.BOOK_WATER, level)
            ),
        ];
        SpellBookModel book = new(Repository(), new Levels());
        book.InitWith([.. spells]);
        Assert.Equal(
            passes,
            string.Join(' ', spells.Select(spell => $"{spell.id}:{(book.IsSpellLevelsRequirementsMet(spell.id) ? "yes" : "no")}"))
        );
        Assert.Equal(activities, book.GetSpellbookActivities());
    }

    [Fact]
    public void Every_spell_of_the_game_can_be_learnt_to_its_end()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        game.EnterTown();
        ISpellBookModel book = game.Get<ISpellBookModel>();
        // A spell at level 0 doesn't meet the level rule, so the loop below could never pick it.
        // Learning them all first gives it a start.
        foreach (ISpellBookSpellModel spell in book.SpellModels)
            book.SetSpellLevel(spell.id, 1);
        // Each round lifts one spell by one level, and Find returns null when none may rise.
        // Should the spells block each other, the loop still ends, and the comparison names those
        // that are short of their maximum.
        while (
            Array.Find(book.SpellModels, spell => spell.level < spell.GetMaximumLevel() && book.IsSpellLevelsRequirementsMet(spell.id))
                is { } next
        )
            book.SetSpellLevel(next.id, next.level + 1);
        Assert.Equal(
            book.SpellModels.Select(spell => (spell.id, spell.GetMaximumLevel())),
            book.SpellModels.Select(spell => (spell.id, spell.level))
        );
    }

    [Fact]
    public void Buildings_count_by_their_grade_and_only_where_there_is_a_city()
    {
        SpellBookModel book = new(Repository(), new Levels());
        OrderedDictionary<string, int> asked = book.ParseRequirements("Library:2,gold:5");
        // Despite its name the method returns the demands that are not met. Without a city it
        // returns none, although a Library is asked for.
        Assert.Empty(book.IsBuildingRequirementsMet(asked));
        book.InitWith(SmallCity.With("Library", 1));
        // The value is the grade demanded, 2, not the one grade that is missing.
        Assert.Equal(2, book.IsBuildingRequirementsMet(asked)["Library"]);
        book.InitWith(SmallCity.With("Library", 2));
        Assert.Empty(book.IsBuildingRequirementsMet(asked));
        // No purse was given to this model, and the gold comes back as lacking in full. Single
        // also proves that the Library isn't taken for a currency.
        Assert.Equal(5, Assert.Single(book.IsCurrencyRequirementsMet(asked)).Value);
    }

    /// <summary>
    /// Four spells with levels 1 to 3, the same maximum that SpellBookSample reports; the two have
    /// to be changed together.
    /// </summary>
    private static SpellBookConfigLoader.SpellBookRepository Repository() =>
        new(
            ((string[])["A", "B", "C", "D"]).Select(id => new SpellBookConfig.Upgrade
            {
                spellId = id,
                required = "",
                levels = [.. Enumerable.Range(1, 3).Select(level => new SpellBookConfig.Record { level = level, cost = "free" })],
            })
        );

    /// <summary>
    /// Reports level 0 and forgets what is set, so the levels in these tests come from the samples.
    /// </summary>
    private sealed class Levels : ISpellBookStorage
    {
        public int GetSpellLevel(string spellId) => 0;

        public void SetSpellLevel(string spellId, int level) { }

        public bool IsSpellAvailable(string spellId) => false;
    }
}

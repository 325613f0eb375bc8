/*
 * Drives the controller of the spell dialog as a player would, by pressing the upgrade button, and
 * checks what he is told and whether the dialog closes. The nested Dialog plays view loader, view
 * and message dialog at once, so one object records the messages and the open state. The
 * controller checks the demands and raises OnUpgrade; the handler a test attaches does the paying,
 * and the level afterwards tells the controller whether it worked. The first two tests use
 * invented spells, the last one a real game.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Tests.PlayerView.SpellBook;

public sealed class SpellBookInfoTests
{
    private const string NeedsFire = "BOOK_HOT_BLOOD";

    /// <summary>The dialog is still seen while it closes, and the wallet may have changed since it was opened.</summary>
    [Fact]
    public void A_level_is_taken_once_and_confirmed_only_when_it_was_paid()
    {
        SpellBookSample spell = new("A", SpellSrc.SpellType.BOOK_FIRE, level: 1);
        SpellBookModel book = new(new SpellBookConfigLoader.SpellBookRepository([]), new FakeSpellBookStorage());
        book.InitWith([spell]);
        Dialog dialog = new();
        SpellBookInfoController controller = new SpellBookInfoController(dialog).InitWith(dialog);
        (bool canPay, int asked) = (false, 0);
        // This handler stands in for the purchase. While canPay is false it leaves the level
        // alone, and from that the controller has to see that nothing was paid.
        controller.OnUpgrade += (_, _) =>
        {
            asked++;
            if (canPay)
                spell.level++;
        };
        controller.Show("A", book);

        dialog.Upgrade();
        Assert.Equal(Localization.Loc("spellbook/sb_resources_req"), Assert.Single(dialog.said));
        Assert.True(dialog.isOpen);

        // The first press raises the level from 1 to 2 and closes the dialog; the second meets a
        // closed dialog and must not reach the handler. If it did, the result would be (3, 3)
        // instead of (2, 2).
        canPay = true;
        dialog.Upgrade();
        dialog.Upgrade();
        Assert.Equal((2, 2), (asked, spell.level));
        Assert.Equal(
            Localization
                .Loc("spellbook/sb_upgrade_message")
                .Replace("{level}", "2", StringComparison.Ordinal)
                .Replace("{title}", "A", StringComparison.Ordinal),
            dialog.said[^1]
        );
        Assert.False(dialog.isOpen);
    }

    [Theory]
    [InlineData(1, 0, "sb_spells_req")]
    [InlineData(2, 1, "sb_level_req")]
    public void Who_asks_for_a_level_too_early_is_told_what_the_other_spells_lack(int level, int other, string told)
    {
        // Both spells are of the fire element, so B holds A back: at 0 it has yet to be learnt, at
        // 1 it is behind A's 2. No handler is attached to OnUpgrade, so the message comes from the
        // controller's own check.
        SpellBookModel book = new(new SpellBookConfigLoader.SpellBookRepository([]), new FakeSpellBookStorage());
        book.InitWith([
            new SpellBookSample("A", SpellSrc.SpellType.BOOK_FIRE, level),
            new SpellBookSample("B", SpellSrc.SpellType.BOOK_FIRE, other),
        ]);
        Dialog dialog = new();
        new SpellBookInfoController(dialog).InitWith(dialog).Show("A", book);
        dialog.Upgrade();
        // The level named is the one A has now, which the others must reach, not the one asked
        // for. Replace does nothing where a text lacks the placeholder, so one expression serves
        // both messages.
        Assert.Equal(
            Localization
                .Loc("spellbook/" + told)
                .Replace("{level}", $"{level}", StringComparison.Ordinal)
                .Replace("{type}", Localization.Loc("spellbook/sb_spell_type_fire"), StringComparison.Ordinal),
            Assert.Single(dialog.said)
        );
        Assert.True(dialog.isOpen);
    }

    [Fact]
    public void A_house_that_is_finished_while_the_dialog_is_open_counts()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_800_000_000);
        ISpellBookModel book = game.Get<ISpellBookModel>();
        // With all spells at level 1, none of them lags behind and the other spells can't be the
        // reason for the refusal.
        foreach (ISpellBookSpellModel spell in book.SpellModels)
            book.SetSpellLevel(spell.id, 1);
        // The same purse serves both attempts, so the first one fails for want of the house, not
        // of sulfur.
        game.Get<ICurrencyRepository>().AddIncome(UniversalIncome.Of("sulfur", 100), notify: true, playSound: false);
        Dialog dialog = new();
        SpellBookInfoController controller = new SpellBookInfoController(dialog).InitWith(dialog);
        controller.OnUpgrade += (spell, cost) => book.Raise(spell.id, cost);
        controller.Show(NeedsFire, book);
        dialog.Upgrade();
        Assert.Equal(1, book.GetSpellLevel(NeedsFire));
        ICityBuildingStructure houses = game.Get<ICityBuildingStructure>();
        // The two calls together finish the house without moving the clock. The dialog isn't shown
        // again, so the second press succeeds only if the demands are checked anew at that moment.
        houses.UpgradeBuildingLevel("Fire");
        houses.InterruptBuildingUpgrade("Fire");
        dialog.Upgrade();
        Assert.Equal(2, book.GetSpellLevel(NeedsFire));
    }

    private sealed class Dialog : ISpellBookInfoViewLoader, ISpellBookInfoView, IMessageDialog
    {
        public readonly List<string> said = [];

        public event Action? OnUpgrade;
        /// <summary>
        /// Handlers for this event and the next are dropped, so a test can't raise either of them.
        /// </summary>
        public event Action OnUnlock
        {
            add { }
            remove { }
        }
        public event Action OnDestroyed
        {
            add { }
            remove { }
        }

        public bool isOpen { get; private set; }

        public void Upgrade() => OnUpgrade?.Invoke();

        /// <summary>
        /// Calls back at once, so the dialog is ready when the controller's Show returns and no
        /// frame has to run.
        /// </summary>
        public void LoadView(Action<ISpellBookInfoView?> loadedCallback) => loadedCallback(this);

        public void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements) { }

        public void Open() => isOpen = true;

        public void Close() => isOpen = false;

        /// <summary>
        /// Ids and finished texts go into the same list, in the order in which they come. The
        /// closing callback is not called.
        /// </summary>
        public void ShowMessageId(string messageId, Action? closedCallback) => said.Add(messageId);

        public void ShowMessage(string message, Action? closedCallback) => said.Add(message);
    }
}

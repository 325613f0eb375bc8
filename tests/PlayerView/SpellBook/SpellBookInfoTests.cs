using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Tests.PlayerView.SpellBook;

public sealed class SpellBookInfoTests
{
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

    [Fact]
    public void What_stands_in_the_way_is_told_before_one_clicks()
    {
        SpellBookModel book = new(new SpellBookConfigLoader.SpellBookRepository([]), new FakeSpellBookStorage());
        book.InitWith([
            new SpellBookSample("A", SpellSrc.SpellType.BOOK_FIRE, level: 2),
            new SpellBookSample("B", SpellSrc.SpellType.BOOK_FIRE, level: 1),
        ]);
        Dialog dialog = new();
        SpellBookInfoController controller = new SpellBookInfoController(dialog).InitWith(dialog);
        controller.Show("A", book);
        Assert.NotEmpty(dialog.hindrance!);
        dialog.Upgrade();
        Assert.Equal(dialog.hindrance, Assert.Single(dialog.said));
        controller.Show("B", book);
        Assert.Null(dialog.hindrance);
    }

    private sealed class Dialog : ISpellBookInfoViewLoader, ISpellBookInfoView, IMessageDialog
    {
        public readonly List<string> said = [];
        public string? hindrance;

        public event Action? OnUpgrade;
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

        public void LoadView(Action<ISpellBookInfoView?> loadedCallback) => loadedCallback(this);

        public void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements, string? hindrance) =>
            this.hindrance = hindrance;

        public void Open() => isOpen = true;

        public void Close() => isOpen = false;

        public void ShowMessageId(string messageId, Action? closedCallback) => said.Add(messageId);

        public void ShowMessage(string message, Action? closedCallback) => said.Add(message);
    }
}

using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Player.City;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Controls the dialog in which one spell is unlocked or upgraded.</summary>
public interface ISpellBookInfoController
{
    /// <summary>The player asks to unlock or upgrade a spell. The arguments are the spell and the cost of its next level.</summary>
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUnock;
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUpgrade;

    void Show(string spellId, ISpellBookModel model);
    void Close();
}

/// <summary>Shows whether a spell can be upgraded, and what is missing if not. The spell book itself handles the payment.</summary>
public sealed class SpellBookInfoController(ISpellBookInfoViewLoader viewLoader) : ObjectUnderProfiler, ISpellBookInfoController
{
    private readonly KeptView<ISpellBookInfoView> window = new(viewLoader.LoadView);
    private ICityBuildingStructure? buildingStructure;
    private IMessageDialog? messageDialog;
    private ISpellBookModel book = null!;
    private ISpellBookSpellModel? spell;
    private bool isBought;
    private bool isAnswered;
    private OrderedDictionary<string, int> requirements = [];

    public event Action<ISpellBookSpellModel, OrderedDictionary<string, int>>? OnUnock;
    public event Action<ISpellBookSpellModel, OrderedDictionary<string, int>>? OnUpgrade;

    public SpellBookInfoController InitWith(ICityBuildingStructure? buildingStructure)
    {
        this.buildingStructure = buildingStructure;
        return this;
    }

    public SpellBookInfoController InitWith(IMessageDialog messageDialog)
    {
        this.messageDialog = messageDialog;
        return this;
    }

    private bool lacksMoney => book.IsCurrencyRequirementsMet(requirements).Count > 0;

    public void Show(string spellId, ISpellBookModel model)
    {
        if (model.GetSpellById(spellId) is not { } shown)
            return;
        (spell, book) = (shown, model);
        isAnswered = false;
        isBought = shown.level > 0;
        requirements = model.GetRequirements(spellId, shown.level + 1);
        window.Use(Open, Listen);
    }

    public void Close()
    {
        spell = null;
        window.view?.Close();
    }

    private void Listen(ISpellBookInfoView dialog)
    {
        dialog.OnDestroyed += () => spell = null;
        dialog.OnUpgrade += OnUpgradeClick;
        dialog.OnUnlock += OnUnlockClick;
    }

    private void Open(ISpellBookInfoView dialog)
    {
        if (spell is null)
            return;
        dialog.Show(spell, requirements);
        dialog.Open();
    }

    /// <summary>
    /// What has to be done before the spell's next level can be bought, however much money the player has; none when nothing stands in its
    /// way. A house may be finished while the dialog is open.
    /// </summary>
    private string? FindHindrance(ISpellBookSpellModel spell)
    {
        string type = Localization.Loc("spellbook/sb_spell_type_" + SpellSrc.ToString(spell.spellType));
        if (book.IsBuildingRequirements(spell.id) is { Count: > 0 } missing)
        {
            (string name, int grade) = missing.GetAt(0);
            string building = Localization.Loc("city/" + buildingStructure?.GetBuildingBy(name)?.GetGradeLocalizationId(grade));
            return Write("sb_building_req", ("building", building), ("type", type));
        }
        return book.IsSpellLevelsRequirementsMet(spell.id)
            ? null
            : Write(spell.level == 1 ? "sb_spells_req" : "sb_level_req", ("level", Level), ("type", type));
    }

    private void OnUnlockClick()
    {
        if (isBought)
            return;
        if (lacksMoney)
            Say("sb_resources_req");
        else
            Take(OnUnock, "sb_unlock_message");
    }

    private void OnUpgradeClick()
    {
        if (!isBought || spell is null)
            return;
        if (FindHindrance(spell) is { } hindrance)
            messageDialog?.ShowMessage(hindrance, null);
        else if (lacksMoney)
            Say("sb_resources_req");
        else
            Take(OnUpgrade, "sb_upgrade_message");
    }

    // Handles a press on the dialog's button. A closing dialog is still visible, so later presses are ignored.
    private void Take(Action<ISpellBookSpellModel, OrderedDictionary<string, int>>? take, string doneId)
    {
        if (isAnswered || spell is null)
            return;
        isAnswered = true;
        int before = spell.level;
        take?.Invoke(spell, requirements);
        if (spell.level > before)
        {
            Say(doneId, ("level", Level), ("title", spell.GetTitle()));
            Close();
            return;
        }
        // The player's money has changed since the dialog was opened, so the level can't be paid.
        isAnswered = false;
        Say("sb_resources_req");
    }

    private string Level => (spell?.level ?? 0).ToString(CultureInfo.InvariantCulture);

    private void Say(string textId, params (string Name, string Value)[] values) => messageDialog?.ShowMessage(Write(textId, values), null);

    private static string Write(string textId, params (string Name, string Value)[] values)
    {
        string text = Localization.Loc("spellbook/" + textId);
        foreach ((string name, string value) in values)
            text = text.Replace("{" + name + "}", value, StringComparison.Ordinal);
        return text;
    }
}

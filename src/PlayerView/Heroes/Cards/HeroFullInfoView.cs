/*
 * Shows one hero's full card and turns the player's clicks into events that others act on.
 * FillWith spreads prepared content over the labels, panels and slots, and keeps the id and story
 * for later clicks. Animations of values go through Animate, which stores them on their StatLine
 * and plays them only while the card is topmost. The flag viewTopMost links this to the window's
 * life: becoming active or moving to the foreground sets it, and the opposite callbacks clear it.
 * Created connects the slot panels once, so their handlers survive every later FillWith.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Heroes.Definitions;

namespace Viruzurive.PlayerView.Heroes.Cards;

public interface IHeroFullInfoView
{
    event Action? OnLessInfoRequired;
    event Action<int>? OnAttachInventory;
    event Action<int>? OnDetachInventory;
    event Action<int>? OnShowInventoryInfo;
    event Action? OnViewClosed;
    event Action? OnViewDestroyed;
    event Action? OnSelectSkin;
    event Action? OnRerollSkills;
    event Action? OnLevelUpHero;

    string activeHeroId { get; }
    void FillWith(HeroFullInfoViewContent content);
    void ShowHealth(int points);
    void Open(bool inSingleMode);
    void Close();
    void AnimateLuck(StatAnimation state);
    void AnimatePower(StatAnimation state);
    void AnimateLife(StatAnimation state);
    void AnimateIntelligence(StatAnimation state);
    void AnimateRegeneration(StatAnimation state);
    void AnimateAgility(StatAnimation state);
    void AnimateArmor(StatAnimation state);
    void AnimateKindredBonus(StatAnimation state);
}

/// <summary>The full card of a hero: his figure, values, spells, equipment and story.</summary>
public sealed class HeroFullInfoView : Widget, IHeroFullInfoView
{
    /// <summary>
    /// Names of the figure's animations, in the order in which touches go through them.
    /// </summary>
    private static readonly string[] moods = ["fun", "action", "win", "cast"];

    private string biographyHeader = "",
        biographyInfo = "";
    private bool viewTopMost;
    /// <summary>
    /// Counts touches and is not reset for a new hero, so the next one goes on where the last
    /// stopped. The remainder wraps it: the fifth touch has 4 % 4 = 0 and plays "fun" again.
    /// </summary>
    private int mood;

    public event Action? OnLessInfoRequired;
    public event Action<int>? OnAttachInventory;
    public event Action<int>? OnDetachInventory;
    public event Action<int>? OnShowInventoryInfo;
    public event Action? OnViewClosed;
    public event Action? OnViewDestroyed;
    public event Action? OnSelectSkin;
    public event Action? OnRerollSkills;
    public event Action? OnLevelUpHero;

    public required Label heroName { get; init; }
    public required LentPicture stage { get; init; }
    public required LentFigure figure { get; init; }
    public required HeroLevelPanel levelPanel { get; init; }
    public required Label healthPoints { get; init; }
    public required Label movePoints { get; init; }
    public required StatLine power { get; init; }
    public required StatLine life { get; init; }
    public required StatLine luck { get; init; }
    public required StatLine intelligence { get; init; }
    public required StatLine regeneration { get; init; }
    public required StatLine agility { get; init; }
    public required StatLine armor { get; init; }
    public required StatLine kindredBonus { get; init; }
    public required CommandPanel[] commands { get; init; }
    public required HeroTypePanel roleInfo { get; init; }
    public required HeroTypePanel kindredInfo { get; init; }
    public required HeroTypePanel raceInfo { get; init; }
    public required InventorySlotPanel[] inventoriesSlots { get; init; }
    public required SceneObject shortInfoButton { get; init; }
    public required SceneObject skinsButton { get; init; }
    public required SceneObject rerollButton { get; init; }
    public required SceneObject levelUpButton { get; init; }

    public IInfoWidget? infoWidget { get; set; }
    public IAnalyticsTracker? analyticsTracker { get; set; }
    public string activeHeroId { get; private set; } = "";

    // The values, in the order in which their animations play.
    private IEnumerable<StatLine> Stats => [luck, power, life, intelligence, regeneration, agility, armor, kindredBonus];

    public void FillWith(HeroFullInfoViewContent content)
    {
        IHeroFullInfo info = content.heroInfo;
        activeHeroId = info.id;
        heroName.text = info.name;
        // A hero without a kindred passes null, since an empty id would leave a path that ends in
        // a slash.
        stage.Show(info.heroKindred.id.Length > 0 ? $"UI/HeroStages/{info.heroKindred.id}" : null);
        figure.Show(info.character);
        levelPanel.FillWith(info.level, info.levelTooltip, info.raisingMonument);
        // Uses the public method, so that health can also be refreshed alone, without filling the
        // whole card again.
        ShowHealth(info.health);
        movePoints.text = info.speed.ToString(CultureInfo.InvariantCulture);
        power.FillWith(info.power, info.additionalPower);
        life.FillWith(info.life, info.additionalLife);
        // Luck and the kindred bonus are percentages; the other values are filled without a unit.
        luck.FillWith(info.luck, info.additionalLuck, "%");
        intelligence.FillWith(info.intelligence, info.additionalIntelligence);
        regeneration.FillWith(info.regeneration, info.additionalRegeneration);
        agility.FillWith(info.agility, info.additionalAgility);
        armor.FillWith(info.armor, info.additionalArmor);
        kindredBonus.FillWith(info.kindredBonus, info.additionalKindredBonus, "%");
        ShowCommands([info.firstCommand, info.secondCommand, info.thirdCommand]);
        roleInfo.FillWith(info.heroClass.name, info.heroClass.description, info.heroClass.icon);
        raceInfo.FillWith(info.heroRace.name, info.heroRace.description, info.heroRace.icon);
        // A bonus of 15 puts a coloured "15%" in place of {prob}. The description goes in first,
        // so a {prob} inside it would be replaced too. The finished text explains both the kindred
        // and its bonus value.
        string gift = Localization
            .Loc("default/ID_KINDRED_PROBABILITY_TOOLTIP")
            .Replace("{desc}", info.heroKindred.description)
            .Replace("{prob}", $"<color=#ACFDFA>{info.kindredBonus}%</color>");
        kindredInfo.FillWith(info.heroKindred.name, gift, info.heroKindred.icon);
        // With a kindred, the value's tooltip takes the id of that kindred's gift. Without one,
        // the line is given the id it already has, so only the text changes.
        kindredBonus.Explain(info.heroKindred.id.Length > 0 ? HeroKindred.GiftId(info.heroKindred.id) : kindredBonus.tooltipId, gift);
        // A hero with three slots fills panels 0 to 2 and switches off the rest. The length is
        // tested before info.slots is read, so a shorter array causes no failure.
        for (int i = 0; i < inventoriesSlots.Length; i++)
        {
            inventoriesSlots[i].sceneObject.active = i < info.slots.Length;
            if (i < info.slots.Length)
                inventoriesSlots[i].FillWith(info.slots[i]);
        }
        (biographyHeader, biographyInfo) = (info.name, info.description);
        (shortInfoButton.active, skinsButton.active) = (content.showShortInfoButton, content.skinsAvailable);
        (rerollButton.active, levelUpButton.active) = (content.rerollAvailable, content.levelUpAvailable);
    }

    public void ShowHealth(int points) => healthPoints.text = points.ToString(CultureInfo.InvariantCulture);

    public void Open(bool inSingleMode)
    {
        // The mode has to be set before the base opens the window. The opening is handed to
        // WhenFree, so it need not have happened when this method returns.
        showInSingleMode = inSingleMode;
        WhenFree(base.Open);
    }

    public override void Close()
    {
        // Null takes the place of an opening that may still be waiting, so that a card closed
        // early does not appear afterwards.
        WhenFree(null);
        base.Close();
    }

    public void AnimateLuck(StatAnimation state) => Animate(luck, state);

    public void AnimatePower(StatAnimation state) => Animate(power, state);

    public void AnimateLife(StatAnimation state) => Animate(life, state);

    public void AnimateIntelligence(StatAnimation state) => Animate(intelligence, state);

    public void AnimateRegeneration(StatAnimation state) => Animate(regeneration, state);

    public void AnimateAgility(StatAnimation state) => Animate(agility, state);

    public void AnimateArmor(StatAnimation state) => Animate(armor, state);

    public void AnimateKindredBonus(StatAnimation state) => Animate(kindredBonus, state);

    /// <summary>
    /// Works from what the last FillWith stored, so the header, story and tracked id belong to the
    /// same hero. The widget and the tracker are both optional, and each is called independently of
    /// the other.
    /// </summary>
    public void BiographyButtonClicked()
    {
        infoWidget?.ShowWithText(biographyHeader, biographyInfo);
        analyticsTracker?.TrackEvent("BioWatched", new Dictionary<string, object> { ["heroId"] = activeHeroId });
    }

    public void RerollButtonClicked() => OnRerollSkills?.Invoke();

    public void LevelUpButtonClicked() => OnLevelUpHero?.Invoke();

    public void LessButtonClicked() => OnLessInfoRequired?.Invoke();

    public void SelectSkinButtonClicked() => OnSelectSkin?.Invoke();

    /// <summary>The figure plays its next mood when it is touched.</summary>
    public void FigureClicked() => figure.Play(moods[mood++ % moods.Length]);

    /// <summary>
    /// Plays what Animate held back while another window covered the card.
    /// </summary>
    public override void MoveForeground()
    {
        viewTopMost = true;
        foreach (StatLine line in Stats)
            line.PlayPending();
    }

    public override void MoveBackground() => viewTopMost = false;

    protected override void Created()
    {
        base.Created();
        for (int i = 0; i < inventoriesSlots.Length; i++)
        {
            // A for loop has one variable for all its rounds, so handlers that captured i would
            // all report its final value, 5 with five panels. The copy gives each handler its own
            // number.
            int slot = i;
            inventoriesSlots[i].OnSlotClicked += _ => OnAttachInventory?.Invoke(slot);
            inventoriesSlots[i].OnClearSlot += _ => OnDetachInventory?.Invoke(slot);
            inventoriesSlots[i].OnShowInfo += _ => OnShowInventoryInfo?.Invoke(slot);
            // Activating one panel sends the others back to neutral, so that two slots do not stay
            // activated side by side.
            inventoriesSlots[i].OnActivated += active =>
            {
                foreach (InventorySlotPanel other in inventoriesSlots)
                    if (other != active)
                        other.MoveToNeutralState();
            };
        }
    }

    /// <summary>
    /// A newly shown card starts without old animations: what was left pending is forgotten here,
    /// whereas MoveForeground plays it.
    /// </summary>
    protected override void OnBecameActive()
    {
        viewTopMost = true;
        foreach (StatLine line in Stats)
            line.Forget();
    }

    protected override void OnBecameInactive()
    {
        // No closing is reported while isAwaited is set, so a subscriber must not expect
        // OnViewClosed each time the card disappears. Handlers run before the pending animations
        // are dropped.
        if (!isAwaited)
            OnViewClosed?.Invoke();
        viewTopMost = false;
        foreach (StatLine line in Stats)
            line.Forget();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        OnViewDestroyed?.Invoke();
    }

    /// <summary>
    /// The state is stored in either case and played at once only on a topmost card; otherwise it
    /// waits for MoveForeground. The assignment replaces the state stored before, so a line does
    /// not queue several.
    /// </summary>
    private void Animate(StatLine line, StatAnimation state)
    {
        line.pending = state;
        if (viewTopMost)
            line.PlayPending();
    }

    // A hero's only spell stands in the middle.
    private void ShowCommands(ICommandShortInfo?[] infos)
    {
        // A lone command moves to index 1: [A, null, null] becomes [null, A, null]. With none, two
        // or three commands the order stays as given, gaps included.
        if (infos.Count(info => info is not null) == 1)
            infos = [null, infos.First(info => info is not null), null];
        // Each panel is filled, with null where there is no command, so nothing remains from the
        // hero shown before. The array must be at least as long as commands.
        for (int i = 0; i < commands.Length; i++)
            commands[i].FillWith(infos[i]);
    }
}

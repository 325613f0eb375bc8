/*
 * Shows one skin with the ways to get it, and reports clicks without acting on them. Show turns
 * the hero and his skin task into texts, pictures and button states, and remembers the hero's id.
 * The entry points, which the template ties to the buttons, send that id out through the events,
 * and the controller decides what follows. HeroSkinViewLoader fetches the view for it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;

namespace Viruzurive.PlayerView.Equipment.Skins.Window;

public interface IHeroSkinView
{
    event Action<string>? OnBuyClicked;
    event Action<string>? OnFreeClicked;
    event Action<string>? OnViewAdClicked;
    event Action<string>? OnInfoClicked;
    /// <summary>
    /// HeroSkinView doesn't declare this event itself but inherits it from Widget. The controller
    /// uses it to stop following task changes.
    /// </summary>
    event Action? OnLeft;
    void Open();
    void Close();
    void Show(IHero hero, int heroFinalMight, IHeroSkinTask? task, IInterpreter interpreter);
}

public interface IHeroSkinViewLoader
{
    void LoadView(Action<IHeroSkinView?> loadedCallback);
}

public sealed class HeroSkinViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroSkinView>(location, servicesProvider, GameData.Metagame),
        IHeroSkinViewLoader;

/// <summary>A coat that the player lacks, worn by its hero, with all ways to get it.</summary>
public sealed class HeroSkinView : Widget, IHeroSkinView
{
    /// <summary>
    /// Sent with each click, so a listener learns which hero the click is for. Show has to run
    /// before a click can carry a useful id.
    /// </summary>
    private string activeHeroId = "";

    public event Action<string>? OnBuyClicked;
    public event Action<string>? OnFreeClicked;
    public event Action<string>? OnViewAdClicked;
    public event Action<string>? OnInfoClicked;

    public required Label skinName { get; init; }
    public required Label skinInfo { get; init; }
    public required Label skinSpellName { get; init; }
    public required Label skinSpellInfo { get; init; }
    public required Label condition { get; init; }
    public required LentPicture stage { get; init; }
    public required LentFigure figure { get; init; }
    public required SceneObject spellDesc { get; init; }
    public required SceneObject spellDescJustSkin { get; init; }
    public required Button buttonBuy { get; init; }
    public required Button buttonFree { get; init; }
    public required Button buttonViewAd { get; init; }
    public Vector4 buttonFreeAvalable { get; init; } = Vector4.One;

    /// <summary>The button's colour while the skin isn't earned. A click then tells how to earn it.</summary>
    public Vector4 buttonFreeBlocked { get; init; } = Vector4.One;

    public override void Open() => WhenFree(base.Open);

    public void Show(IHero hero, int heroFinalMight, IHeroSkinTask? task, IInterpreter interpreter)
    {
        activeHeroId = hero.id;
        skinName.text = interpreter.Translate(hero.nameId);
        skinInfo.text = task is null ? "" : interpreter.Translate(task.locId);
        // A finished task has no condition left to state, so the text is emptied and not left over
        // from the hero shown before.
        condition.text = task is null or { isCompleted: true } ? "" : task.CreateDesc(interpreter);
        // A finished film task no longer counts as an advert, so the free button takes the film
        // button's place.
        bool isDone = task is { isCompleted: true },
            isAdvert = task is ViewAds && !isDone;
        // Buying needs a price and an unfinished task. An unfinished ViewAds task with 50 gold
        // shows the buy and film buttons; once finished, it shows the free button alone. Without a
        // task all three are hidden.
        buttonBuy.sceneObject.active = task is { gold: > 0 } && !isDone;
        if (task is not null)
        {
            buttonBuy.Label().ShowPrice("gold", task.gold, picture: 0);
            (spellDesc.active, spellDescJustSkin.active) = (!task.sameSpells, task.sameSpells);
        }
        (buttonFree.sceneObject.active, buttonViewAd.sceneObject.active) = (task is not null && !isAdvert, isAdvert);
        // Only the colour changes: the button stays clickable, because the controller answers a
        // click on an unearned skin with its condition.
        buttonFree.image!.color = isDone ? buttonFreeAvalable : buttonFreeBlocked;
        if (hero.thirdCommand is { } command)
        {
            skinSpellName.text = interpreter.Translate(command.nameId);
            skinSpellInfo.text = new CommandDescriptionInterpreter(interpreter).TranslateWithPriceNewLine(
                command,
                heroFinalMight,
                hero,
                true
            );
        }
        stage.Show($"UI/HeroStages/{hero.heroKindred?.id}");
        figure.Show(hero.character);
    }

    public void OnCloseEntryPoint() => Close();

    public void OnInfoEntryPoint() => OnInfoClicked?.Invoke(activeHeroId);

    public void OnViewAdEntryPoint() => OnViewAdClicked?.Invoke(activeHeroId);

    public void OnButtonBuyEntryPoint() => OnBuyClicked?.Invoke(activeHeroId);

    public void OnButtonFreeEntryPoint() => OnFreeClicked?.Invoke(activeHeroId);
}

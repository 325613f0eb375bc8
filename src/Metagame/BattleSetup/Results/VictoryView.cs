/*
 * Shows one side's heroes together with the victory or defeat of a battle. A caller gets the view
 * from the loader, listens to OnViewClosed and calls Show, which opens the widget, fills the
 * pop-up and starts its routine. Closing goes through the pop-up: Close passes the request on, the
 * routine is handed base.Close, and OnBecameInactive at last raises OnViewClosed. The template
 * builds the widget and its pop-up in code.
 */
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Results;

public interface IVictoryView
{
    event Action? OnViewClosed;

    /// <param name="heroes">The heroes of the side whose victory or defeat it is.</param>
    void Show(IEnumerable<IHero> heroes, bool victory);
}

public interface IVictoryViewLoader
{
    /// <summary>
    /// The callback's argument may be null, so a caller needs a way to go on without a window.
    /// </summary>
    void LoadView(Action<IVictoryView?> loadedCallback);
}

/// <summary>Shows victory or defeat after a battle that wasn't played on screen.</summary>
public sealed class VictoryView : Widget, IVictoryView
{
    public event Action? OnViewClosed;

    public required UiVictoryPopup victoryPopup { get; init; }

    public void Show(IEnumerable<IHero> heroes, bool victory)
    {
        Open();
        victoryPopup.window = this;
        victoryPopup.Init(victory);
        foreach (IHero hero in heroes)
            hero.avatarResource.ConnectToPortrait(PortraitOf(victoryPopup.AddHero(hero.id)));
        // The routine gets base.Close because the override would only send another request to the
        // pop-up, and the widget itself would stay open.
        victoryPopup.StartRoutine(victoryPopup.ShowCoroutine(base.Close));
    }

    /// <summary>Only asks the pop-up to close; this window closes with it.</summary>
    public override void Close() => victoryPopup.CloseRequest();

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();

    private static ImageAvatarView PortraitOf(VictoryHeroAvatar avatar) =>
        avatar.icon.sceneObject.Add(new ImageAvatarView { heroAvatarBack = avatar.background });
}

internal sealed class VictoryTemplate : ViewTemplate<VictoryView>
{
    public override string path => "Metagame/UI/Widgets/VictoryWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("VictoryWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        // Starts hidden; Show opens it once there is a result.
        top.Add(new VictoryView { bornVisible = false, victoryPopup = VictoryPopupTemplate.Build(top.transform) });
        return top;
    }
}

public sealed class VictoryViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameData)
    : ViewLoader<IVictoryView>(location, servicesProvider, gameData),
        IVictoryViewLoader;

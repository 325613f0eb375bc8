/*
 * Lays out the window about an enemy army and runs it. ArmyInfoTemplate builds the scene objects
 * and gives them to ArmyInfoView through its required properties, and ArmyInfoViewLoader adds the
 * info widget from the services. After that FillWith sets the texts and hero panels, LetAttack
 * shows or hides the attack button, and Open presents the result. Clicks on heroes and on the
 * attack button leave as events, so the view decides nothing about the game.
 */
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Warmode.ArmyInfo;

public interface IArmyInfoView
{
    event Action<string> OnHeroInfoRequired;
    event Action OnAttackArmy;

    void FillWith(IArmyInfo info);
    void LetAttack(bool attackAllowed);
    void Open();
}

public interface IArmyInfoViewLoader
{
    void LoadView(Action<IArmyInfoView?> loadedCallback);
}

public sealed class ArmyInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IArmyInfoView>(location, servicesProvider, GameData.Warmode),
        IArmyInfoViewLoader
{
    protected override void Prepare(IArmyInfoView view)
    {
        // The template has no access to services, so the widget is supplied here, after the view
        // has been built.
        if (view is ArmyInfoView window)
            window.infoWidget = servicesProvider.Require<IInfoWidget>();
    }
}

/// <summary>Who an army is, and whom it brings.</summary>
public sealed class ArmyInfoView : Widget, IArmyInfoView
{
    public event Action<string>? OnHeroInfoRequired;
    public event Action? OnAttackArmy;

    public required LocalizedText armyName { get; init; }
    public required Label armyDescription { get; init; }
    public required HeroPanel[] heroPanels { get; init; }
    public required Button attackButton { get; init; }
    /// <summary>
    /// Null until the loader has prepared the view; until then the info button does nothing.
    /// </summary>
    public IInfoWidget? infoWidget { get; set; }

    /// <summary>
    /// Goes over the panels and not the heroes, so panels left from a larger army are hidden again.
    /// With three panels and two heroes, the panel at index 2 is hidden; a fourth hero would have
    /// no panel and be left out.
    /// </summary>
    public void FillWith(IArmyInfo info)
    {
        armyName.SetParameter("ARMY_NAME", info.armyName);
        armyDescription.text = info.armyDescription;
        for (int i = 0; i < heroPanels.Length; i++)
        {
            // The second condition is always true; it is there only to give the hero a name.
            if (i >= info.totalHeroes)
                heroPanels[i].Hide();
            else if (info.GetHeroInfo(i) is var hero)
                heroPanels[i].ShowWith(hero.id, hero.nameId, hero.avatar, infoWatched: true);
        }
    }

    /// <summary>
    /// Switches off the button's whole object, so a forbidden attack leaves no greyed button
    /// behind.
    /// </summary>
    public void LetAttack(bool attackAllowed) => attackButton.sceneObject.active = attackAllowed;

    public void InfoButtonClicked() => infoWidget?.ShowWithTextId("default/ID_ENEMY_ARMY", "default/ID_ENEMY_ARMY_GENERAL_INFO");

    public void AttackButtonClicked() => OnAttackArmy?.Invoke();

    protected override void Created()
    {
        base.Created();
        // Subscribed at creation and not in FillWith, which may run many times and would add a
        // handler on each run.
        foreach (HeroPanel panel in heroPanels)
            panel.OnInfoRequired += id => OnHeroInfoRequired?.Invoke(id);
    }

    protected override void Destroyed()
    {
        // Closing comes before the base class is torn down, so a window destroyed while open is
        // closed first.
        CloseInstantly();
        base.Destroyed();
    }
}

internal sealed class ArmyInfoTemplate : ViewTemplate<ArmyInfoView>
{
    /// <summary>
    /// The number of panels built, and so the most heroes that FillWith can show.
    /// </summary>
    private const int MostHeroes = 3;
    /// <summary>
    /// PlaceHeight comes to 14 + 104 + 28 = 146 and is used for the row and for each place in it,
    /// so a larger portrait makes both grow together.
    /// </summary>
    private const float Place = 130,
        Portrait = 104,
        Hat = 14,
        PlaceHeight = Hat + Portrait + 28;

    public override string path => "Metagame/UI/Widgets/EnemyArmyInfoWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("EnemyArmyInfoWidget", parent, 560);
        // Taken as LocalizedText because FillWith puts the army's name into this text as a
        // parameter.
        LocalizedText name = window.AddTitle("default/ID_ENEMY_ARMY_NAME").Get<LocalizedText>();
        Label description = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "About");
        Row heroes = window.content.AddRow(20, "Heroes").Taking(height: PlaceHeight);
        HeroPanel[] panels = [.. Enumerable.Range(1, MostHeroes).Select(place => AddHero(heroes.transform, $"Hero{place}"))];
        Row buttons = window.AddButtons();
        Button info = buttons
            .transform.AddIconButton("button/square", "question", name: "About")
            .Taking(KitButtons.Height, KitButtons.Height);
        Button attack = buttons.transform.AddButton(ButtonKind.Main, "ui/ID_ATTACK", name: "Attack");
        // The view is made after its parts, which it takes as required properties, and the clicks
        // are joined after it because they call its methods. It is born hidden and waits for Open.
        ArmyInfoView view = window.top.Add(
            new ArmyInfoView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                armyName = name,
                armyDescription = description,
                heroPanels = panels,
                attackButton = attack,
            }
        );
        (info.clicked, attack.clicked) = (view.InfoButtonClicked, view.AttackButtonClicked);
        window.AddClose(view.Close);
        return window.top;
    }

    private static HeroPanel AddHero(Transform row, string name)
    {
        Column place = row.AddColumn(6, name).Taking(width: Place, height: PlaceHeight);
        place.alignment = new(.5f, 1);
        place.fillsAcross = false;
        place.margins = new(0, 0, 0, Hat);
        Image frame = place.transform.AddPicture("portrait/theirs/big", Portrait, Portrait, "Portrait").Taking(Portrait, Portrait),
            face = frame.transform.AddPlace("Avatar").sceneObject.Add(new Image { keepsSize = true });
        // The frame is the picture of the button added below, so it has to catch the pointer.
        frame.blocksPointer = true;
        face.rectangle.Stretch();
        Label title = place.transform.AddText(TextStyles.Label, "", new(.5f), name: "Name").Taking(width: Place);
        // Made before the button, whose click is a method of this panel.
        HeroPanel panel = place.sceneObject.Add(
            new HeroPanel { avatarView = face.sceneObject.Add<ImageAvatarView>(), nameLabel = title.Get<LocalizedText>() }
        );
        frame.sceneObject.AddClicking(new Button { image = frame, clicked = panel.OnInfoButtonClicked });
        return panel;
    }
}

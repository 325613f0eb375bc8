/*
 * Creates the lobby's window as a tree of elements in three rows, then hands the finished elements
 * to the views that fill them later. The helpers for rank, bonus and rule each return a view with
 * its parts set, and AddTeam returns a team's place with its portraits. PvpTeamsView is made next,
 * and PvpModeLobbyView last, because it needs all of these. The buttons are made before the
 * lobby's view exists and reach it through a captured variable.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Duels.Rules;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>
/// Builds the lobby: the player's rank and this week's rule at the top, below them his two teams beside all heroes who could be in them.
/// </summary>
internal sealed class PvpModeLobbyTemplate : ViewTemplate<PvpModeLobbyView>
{
    /// <summary>
    /// Portraits in one team. AddTeam creates exactly this many for the attackers and for the
    /// defenders.
    /// </summary>
    private const int Places = 3;
    private const float Wide = 900,
        High = 676,
        ViewWide = 150,
        ViewHigh = 104,
        TeamWide = 330,
        TeamHigh = 190,
        Sign = 84;

    public override string path => "Metagame/UI/Widgets/PvpLobbyWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpLobbyWidget", parent, Wide, High);
        window.column.gap = 10;
        window.AddTitle("pvp/ID_LOBBY_TITLE");
        // The click handlers capture this variable, not its present value. It is null until the
        // view is added further down, so they work only after that assignment.
        PvpModeLobbyView? view = null;

        Row top = window.content.AddRow(16, "Top").Taking(height: ViewHigh);
        PvpModeLobbyRankInfoView rank = AddRank(top.transform, () => view!.ShowSeasonInfo());
        DefendersBonusIconView bonus = AddBonus(top.transform);
        WeeklyModifierIconView rule = AddRule(top.transform, () => view!.ShowWeeklyModifierInfo());

        // Two teams of 190 with a gap of 10 between them make 390. The column of teams and the
        // list of heroes use the same sum, so a change to the gap has to be made in all three
        // places.
        Row middle = window.content.AddRow(12, "Middle").Taking(height: 2 * TeamHigh + 10, share: 1);
        Column teams = middle.transform.AddColumn(10, "Teams").Taking(width: TeamWide, height: 2 * TeamHigh + 10);
        (RectTransform road, UserHeroAvatar[] attackers) = AddTeam(
            teams.transform,
            "road",
            "window/ribbon/ours",
            "pvp/ID_LOBBY_ATTACKERS",
            "Attacker"
        );
        (RectTransform gate, UserHeroAvatar[] defenders) = AddTeam(
            teams.transform,
            "gate",
            "window/ribbon/ours",
            "pvp/ID_LOBBY_DEFENDERS",
            "Defender"
        );
        CustomScrollRect heroes = middle
            .transform.AddCardList(new(TeamPortraits.Size), 28, "Heroes")
            .Taking(height: 2 * TeamHigh + 10, share: 1);
        // The margins and the gap between lines are reckoned from TitleHeight, because AddHero
        // gives each portrait a title that needs room outside the picture.
        Grid list = heroes.content.sceneObject.Get<Grid>();
        (list.margins, list.gapBetweenLines) = (new(22, TeamPortraits.TitleHeight + 8, 34, 12), TeamPortraits.TitleHeight + 7);

        Row bottom = window.content.AddRow(12, "Bottom").Taking(height: 56);
        Button history = bottom.transform.AddButton(ButtonKind.Second, "pvp/ID_LOBBY_HISTORY", () => view!.HistoryButtonClick(), "History");
        Label unseen = history.transform.AddBadge("Unseen", quiet: true);
        // The marker is attached to the badge's parent and gets the label for its number. The
        // lobby's view receives it as logsMarker and feeds it the number of unseen attacks.
        EventMarker marker = unseen.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = unseen });
        bottom.transform.AddButton(ButtonKind.Second, "pvp/ID_LOBBY_RANKS", () => view!.ShowSeasonInfo(), "Ranks");
        Image about = bottom.transform.AddIcon("question", name: "Info").Taking(width: 38, height: 38);
        // The icon is itself the thing to click, so it has to take the pointer.
        about.blocksPointer = true;
        about
            .sceneObject.AddClicking(new Button { image = about, clicked = () => view!.ShowPvpInfo() })
            .Called("pvp/ID_PVP_MODE_INFO_HEADER");
        // An empty place that takes the free width of the row and so moves the play button to its
        // far end.
        bottom.transform.AddPlace("Space").sceneObject.Add(new LayoutItem { share = 1 });
        Button play = bottom
            .transform.AddButton(ButtonKind.Main, "pvp/ID_LOBBY_PLAY", () => view!.PlayButtonClicked(), "Play")
            .Taking(height: 56);
        play.Get<Row>().leastSize = new(216, 56);

        // Added to the window's top and not to its content, so that the rows don't lay it out.
        UserHeroAvatar pulled = window.top.transform.AddUserHeroAvatar("Pulled");
        // This portrait lies above the rest of the window and must let the pointer through to what
        // is beneath it.
        pulled.sceneObject.Get<Image>().blocksPointer = false;
        // AddHero is handed over as a method and isn't called here: the teams' view gets the means
        // to make portraits, while the team places are already filled with theirs.
        PvpTeamsView teamsView = window.top.Add(
            new PvpTeamsView
            {
                attackTeam = attackers,
                defendersTeam = defenders,
                attackTeamPlace = road,
                defendersTeamPlace = gate,
                userHeroesScroll = heroes,
                userHeroPortraitTemplate = AddHero,
                avatarPlacement = pulled,
            }
        );
        // From this assignment on the handlers above have a view to call. It starts hidden and
        // appears when it is opened.
        view = window.top.Add(
            new PvpModeLobbyView
            {
                bornVisible = false,
                openSound = "open_duels",
                fadeBackground = true,
                animatedPart = window.animatedPart,
                teamsView = teamsView,
                activeDefendersBonusView = bonus,
                activeWeeklyModifierView = rule,
                rankView = rank,
                logsMarker = marker,
            }
        );
        // The bonus icon has a click event of its own, so it is connected here, after the view
        // exists, and AddBonus needs no handler as AddRank and AddRule do.
        bonus.OnClicked += _ => view.DefendersBonusButtonClicked();
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Puts the picture and a column of texts side by side in the top row. The returned view sits
    /// on the column, while the click belongs to the picture alone.
    /// </summary>
    private static PvpModeLobbyRankInfoView AddRank(Transform top, Action clicked)
    {
        Image picture = top.AddDuelPicture("", ViewWide, ViewHigh, "View").Taking(width: ViewWide, height: ViewHigh);
        picture.blocksPointer = true;
        picture.sceneObject.AddClicking(new Button { image = null, clicked = clicked });
        Column place = top.AddColumn(2, "Place").Taking(height: ViewHigh, share: 1);
        place.alignment = new(0, .5f);
        place.transform.AddText(TextStyles.Quiet, "pvp/ID_LOBBY_PLACE");
        Label name = place.transform.AddText(TextStyles.Heading, "pvp/ID_LOBBY_RANK", name: "Name");
        Row way = place.transform.AddRow(8, "Way").Taking(height: 26);
        way.alignment = new(0, .5f);
        Label current = way.transform.AddText(TextStyles.Label, "pvp/ID_HISTORY_RANK", name: "Current");
        Bar bar = way.transform.AddBar("moves", name: "Progress").Taking(width: 190, height: 20);
        // Next has no text key, because FillWith writes a bare number into it. Name and Current
        // have keys, whose RANK parameter is set there. Best keeps its text and is only shown or
        // hidden.
        Label next = way.transform.AddText(TextStyles.Label, name: "Next"),
            best = place.transform.AddText(TextStyles.Quiet, "pvp/ID_LOBBY_TOP_RANK", name: "Best");
        Row glory = place.transform.AddRow(4, "Glory").Taking(height: 24);
        glory.alignment = new(0, .5f);
        glory.transform.AddIcon("glory", "/small");
        // The label for the points is created inside this initializer, after the icon, and so
        // follows it in the row. FillWith replaces its key according to the rank.
        return place.sceneObject.Add(
            new PvpModeLobbyRankInfoView
            {
                picture = picture,
                header = name.Get<LocalizedText>(),
                currentRankLabel = current,
                nextRankLabel = next,
                rankProgress = bar,
                maxRankAchievedLabel = best.sceneObject,
                gloryPoints = glory.transform.AddText(TextStyles.Label, "pvp/ID_LOBBY_GLORY", name: "Points").Get<LocalizedText>(),
            }
        );
    }

    /// <summary>
    /// The bowl and the bonus sign are pinned to the same top middle, so they share one spot. The
    /// bowl is handed over as the picture for a gate without a bonus.
    /// </summary>
    private static DefendersBonusIconView AddBonus(Transform top)
    {
        RectTransform place = AddSignPlace(top, DefendersBonusIconView.Name, "pvp/ID_LOBBY_BONUS");
        Image bowl = place.AddDuelPicture("bowl", Sign, Sign);
        bowl.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Sign));
        DefendersBonusSign sign = place.AddBonusSign();
        sign.sceneObject.rectangle.Pin(new(.5f, 1), new(0, -2), new(DefendersBonusSigns.Size));
        return place.sceneObject.Add(
            new DefendersBonusIconView
            {
                sign = sign,
                noBonusIcon = bowl.sceneObject,
                tooltipAlign = new(.5f, 0),
                tooltipPivot = new(.5f, 1),
                tooltipOffset = new(0, -6),
            }
        );
    }

    /// <summary>Adds the sign of the week's rule, drawn in chalk.</summary>
    private static WeeklyModifierIconView AddRule(Transform top, Action clicked)
    {
        RectTransform place = AddSignPlace(top, "HouseRule", "pvp/ID_LOBBY_RULE");
        Image slate = place.AddDuelPicture("slate", Sign, Sign),
            chalk = place.AddPlace("Chalk").sceneObject.Add<Image>();
        slate.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Sign));
        // The chalk drawing and the text None get the same square of 54, 15 below the slate's
        // upper edge, so that either can stand in the other's place.
        chalk.rectangle.Pin(new(.5f, 1), new(0, -15), new(54));
        Label none = place.AddText(TextStyles.OnWood, align: new(.5f), name: "None");
        none.rectangle.Pin(new(.5f, 1), new(0, -15), new(54));
        place.sceneObject.AddClicking(new Button { image = null, clicked = clicked });
        return place.sceneObject.Add(new WeeklyModifierIconView { icon = chalk, noModifierIcon = none.sceneObject });
    }

    /// <summary>
    /// Makes the common ground for the signs of bonus and rule: a place of fixed size that can be
    /// touched, with its caption at the foot. The caller pins its pictures to the top.
    /// </summary>
    private static RectTransform AddSignPlace(Transform top, string name, string key)
    {
        RectTransform place = top.AddPlace(name, 104, ViewHigh);
        place.sceneObject.Add(new LayoutItem { width = 104, height = ViewHigh });
        place.sceneObject.Add<TouchArea>();
        // The caption is 116 wide in a place of 104, so it reaches 6 beyond it on either side.
        place.AddText(TextStyles.Quiet, key, new(.5f)).rectangle.Pin(new(.5f, 0), Vector2.Zero, new(116, 18));
        return place;
    }

    /// <summary>
    /// Returns the rectangle of the whole picture along with the portraits, since PvpTeamsView
    /// needs both the area of a team and the heroes in it.
    /// </summary>
    private static (RectTransform Place, UserHeroAvatar[] Heroes) AddTeam(
        Transform teams,
        string picture,
        string ribbon,
        string key,
        string hero
    )
    {
        Image place = teams.AddDuelPicture(picture, TeamWide, TeamHigh).Taking(width: TeamWide, height: TeamHigh);
        Transform places = place.transform.AddPlaces(ribbon, key, 22);
        // Range starts at 1, so the names run from Attacker1 to Attacker3. The spread runs the
        // lazy Select here and now, which creates each portrait once and in this order.
        return (
            place.rectangle,
            [.. Enumerable.Range(1, Places).Select(i => places.AddUserHeroAvatar($"{hero}{i}", hasTitle: true, stands: true))]
        );
    }

    /// <summary>
    /// Makes one portrait for the list with its marks, and puts a PvpHeroAvatar on the same object,
    /// which gets the marks as objects it can switch.
    /// </summary>
    private static PvpHeroAvatar AddHero(Transform list)
    {
        UserHeroAvatar portrait = list.AddUserHeroAvatar("Hero", hasTitle: true);
        // The time until a wounded hero is well stands at the portrait's foot.
        Image attack = AddMark("duel", new(0, 1)),
            defence = AddMark("city", new(1, 1)),
            shadow = portrait.transform.AddPicture("hud/spell/dim/large", name: "Shadow");
        shadow.rectangle.Pin(new(.5f), Vector2.Zero, new(TeamPortraits.Size - 8));
        shadow.alpha = .45f;
        Image question = AddMark("question", new(0, 0)),
            gift = AddMark("gift", new(.5f, 0));
        return portrait.sceneObject.Add(
            new PvpHeroAvatar
            {
                portrait = portrait,
                attackTeamIcon = attack.sceneObject,
                defendersTeamIcon = defence.sceneObject,
                teamShadow = shadow.sceneObject,
                notifyIcon = gift.sceneObject,
                questionIcon = question.sceneObject,
            }
        );

        // Pins an icon to a corner given in shares of the portrait. An icon in the middle of an
        // edge has the normal size, the others are small.
        Image AddMark(string icon, Vector2 corner)
        {
            Image mark = portrait.transform.AddIcon(icon, corner.X == .5f ? "" : "/small");
            // The offset moves the mark slightly outwards: corner (0, 1) gives (-4, 2), (1, 1)
            // gives (4, 2), and (.5, 0) gives (0, -2).
            mark.rectangle.Pin(corner, new(corner.X * 8 - 4, corner.Y * 4 - 2), mark.rectangle.sizeDelta);
            return mark;
        }
    }
}

/*
 * Shows a list of hero portraits and two teams of places, and turns clicks, holds and drags into
 * events that carry a hero's id. The view changes no team by itself: a gesture raises an event,
 * and its owner answers with calls such as AddHeroToAttackTeam, which fill or clear a place and
 * mark the hero's group. Ids travel through the names of the scene objects, so portraits and
 * filled places must keep the hero's id as their name. Portraits have to be made with
 * SetUserHeroPortrait before they are grouped or titled. One pulled portrait is shared by all
 * drags, and while it is busy other questions are held back.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>
/// Shows the player's heroes beside his two teams. A double click or a drag asks for a change, and only what has been granted is shown. A
/// click shows a hero's card. A hero in a team blocks all his coats. Each portrait's object is named after the hero's id.
/// </summary>
public sealed class PvpTeamsView : ComponentUnderProfiler
{
    /// <summary>
    /// Portraits by hero id. Nothing here removes them, so a later call for the same hero finds the
    /// same portrait.
    /// </summary>
    private readonly Dictionary<string, PvpHeroAvatar> heroPortraits = [];
    /// <summary>
    /// Groups by name, each in the order in which its heroes were added. SetHeroesGroupHealth looks
    /// a group up by hero id, so the group's name has to be that id for health to be shown.
    /// </summary>
    private readonly Dictionary<string, List<PvpHeroAvatar>> skinGroups = [];
    private PulledPortrait pulled = null!;
    /// <summary>
    /// One invitation for each place: first those of the attackers, then those of the defenders.
    /// Invite counts on this order.
    /// </summary>
    private SceneObject[] invitations = [];

    public event Action<string>? OnHeroClicked;
    public event Action<string>? OnHeroHold;
    public event Action? OnHeroHoldFinished;
    public event Action<string>? OnAddAttackTeamHero;
    public event Action<string>? OnRemoveAttackTeamHero;
    public event Action<string>? OnAddDefendersTeamHero;
    public event Action<string>? OnRemoveDefendersTeamHero;

    public required UserHeroAvatar[] attackTeam { get; init; }
    public required UserHeroAvatar[] defendersTeam { get; init; }

    /// <summary>The area where a hero is dropped to join the team of attackers.</summary>
    public required RectTransform attackTeamPlace { get; init; }
    public required RectTransform defendersTeamPlace { get; init; }
    public required CustomScrollRect userHeroesScroll { get; init; }

    /// <summary>Makes a portrait below this parent.</summary>
    public required Func<Transform, PvpHeroAvatar> userHeroPortraitTemplate { get; init; }

    /// <summary>The portrait that follows the pointer while a hero is dragged. It lies above all else.</summary>
    public required UserHeroAvatar avatarPlacement { get; init; }

    /// <summary>
    /// Forgets the groups but keeps the portraits. Call it before grouping anew, or heroes would be
    /// added to their groups a second time.
    /// </summary>
    public void ClearSkinsGroups() => skinGroups.Clear();

    public void ClearAttackTeamHealth()
    {
        foreach (UserHeroAvatar place in attackTeam)
            place.ShowHealth(null);
    }

    /// <summary>
    /// Makes the portrait at the first call for a hero and reuses it afterwards, so its handlers
    /// are connected just once. Health is wiped at each call and has to be set again with
    /// SetHeroesGroupHealth.
    /// </summary>
    public IHeroPortrait SetUserHeroPortrait(string heroId, int heroOrder)
    {
        if (!heroPortraits.TryGetValue(heroId, out PvpHeroAvatar? avatar))
        {
            avatar = userHeroPortraitTemplate(userHeroesScroll.content);
            avatar.sceneObject.name = heroId;
            // The lambda looks at canBePlaced when the double click comes, not now. A hero who
            // can't be placed gives a null question, which Ask ignores.
            Connect(avatar.portrait, () => Ask(avatar.portrait, avatar.canBePlaced ? OnAddAttackTeamHero : null));
            heroPortraits.Add(heroId, avatar);
        }
        avatar.portrait.ShowHealth(null);
        avatar.transform.siblingIndex = heroOrder;
        return avatar.portrait;
    }

    /// <summary>Groups a hero with his coats: they stand side by side, and only one of them can be used at a time.</summary>
    public void AddHeroToSkinGroup(string heroId, string groupName)
    {
        // Throws when the hero has no portrait yet.
        PvpHeroAvatar avatar = heroPortraits[heroId];
        // The first hero of a group stays where he is, and each later one moves behind the last
        // member.
        if (!skinGroups.TryGetValue(groupName, out List<PvpHeroAvatar>? group))
            skinGroups.Add(groupName, group = []);
        else
            MoveBehind(avatar, group[^1]);
        group.Add(avatar);
    }

    /// <summary>Puts a hero before all others, with his coats.</summary>
    public void MoveHeroTop(string groupName)
    {
        if (!skinGroups.TryGetValue(groupName, out List<PvpHeroAvatar>? group))
            return;
        // The members take the indices 0, 1, 2 and so on in the group's order, which pushes the
        // other portraits behind them.
        foreach ((int index, PvpHeroAvatar avatar) in group.Index())
            avatar.transform.siblingIndex = index;
    }

    public void UnlockForPvpMode(string heroId) => SetUnlocked(heroId, true);

    public void LockForPvpMode(string heroId) => SetUnlocked(heroId, false);

    public void ShowNotification(string heroId, bool show)
    {
        if (heroPortraits.TryGetValue(heroId, out PvpHeroAvatar? avatar))
            avatar.notify = show;
    }

    /// <summary>
    /// Does nothing when the hero has no portrait or his portrait has no title.
    /// </summary>
    public void SetHeroTitle(string heroId, string nameId, int level, bool isCoat)
    {
        if (heroPortraits.GetValueOrDefault(heroId)?.portrait.title is not { } title)
            return;
        title.ShowWith(nameId, level);
        if (isCoat)
            title.ShowAsCoat();
    }

    /// <summary>
    /// The four methods below differ in the team they search and in the flag they set on the hero's
    /// whole group.
    /// </summary>
    public void AddHeroToAttackTeam(string heroId) => Add(heroId, attackTeam, static avatar => avatar.usedInAttack = true);

    public void AddHeroToDefendersTeam(string heroId) => Add(heroId, defendersTeam, static avatar => avatar.usedInDefenders = true);

    public void RemoveHeroFromAttackTeam(string heroId) => Remove(heroId, attackTeam, static avatar => avatar.usedInAttack = false);

    public void RemoveHeroFroDefendersTeam(string heroId) => Remove(heroId, defendersTeam, static avatar => avatar.usedInDefenders = false);

    /// <summary>Shows a hero's health on all his coats: a wounded hero is wounded in each.</summary>
    public void SetHeroesGroupHealth(IPvpHeroHealthInfo healthInfo)
    {
        if (!skinGroups.TryGetValue(healthInfo.heroId, out List<PvpHeroAvatar>? group))
            return;
        // Locked coats keep the health they show. A place is updated when it holds one of the
        // unlocked coats, and places of defenders are left alone.
        foreach (PvpHeroAvatar avatar in group.Where(static avatar => avatar.unlocked))
        {
            avatar.portrait.ShowHealth(healthInfo);
            PlaceOf(avatar.sceneObject.name, attackTeam)?.ShowHealth(healthInfo);
        }
    }

    /// <summary>Scrolls to the first coat that can be taken, so that it isn't overlooked. Without one the list begins at its top.</summary>
    public IEnumerator ScrollToFirstUnlockedSkin()
    {
        // Waits for the end of the frame, so that changes made to the list during this frame come
        // before the scrolling.
        yield return Wait.EndOfFrame;
        // A coat that can be taken is one still locked but with a notification. The dictionary's
        // order says nothing about the screen, so the lowest sibling index decides, and with no
        // such coat the result is null.
        PvpHeroAvatar? ready = heroPortraits
            .Values.Where(static avatar => avatar is { unlocked: false, notify: true })
            .MinBy(static avatar => avatar.transform.siblingIndex);
        if (ready is null)
            userHeroesScroll.verticalNormalizedPosition = 1;
        else
            userHeroesScroll.ShowInMiddle(ready.sceneObject.rectangle);
    }

    protected override void Created()
    {
        // The pulled portrait must exist before a gesture comes, as Ask and DragBegin read its
        // state.
        pulled = avatarPlacement.sceneObject.Add<PulledPortrait>();
        avatarPlacement.Hide();
        foreach (UserHeroAvatar[] team in (UserHeroAvatar[][])[attackTeam, defendersTeam])
        foreach (UserHeroAvatar place in team)
        {
            Clear(place, team);
            Connect(place, () => AskToLeave(place));
        }
        invitations = [.. attackTeam.Concat(defendersTeam).Select(static place => place.AddInvitation())];
        Invite(null);
    }

    /// <summary>
    /// Wires a portrait of the list or a place of a team in the same way; they differ in what a
    /// double click does. The events are read inside the lambdas, so listeners who join later are
    /// heard too.
    /// </summary>
    private void Connect(UserHeroAvatar portrait, Action doubleClicked)
    {
        portrait.OnClicked += _ => Ask(portrait, OnHeroClicked);
        portrait.OnDoubleClicked += _ => doubleClicked();
        portrait.OnHoldStart += _ => Ask(portrait, OnHeroHold);
        // The end of a hold is passed on without a check, so whoever shows something during a hold
        // can put it away even if a drag has begun meanwhile.
        portrait.OnHoldFinish += _ => OnHeroHoldFinished?.Invoke();
        portrait.OnDragBegin += (_, delta) => DragBegin(portrait, delta);
        portrait.OnDragging += (_, delta) => Drag(portrait, delta);
        portrait.OnDragEnd += (_, _) => DragEnd(portrait);
    }

    private void Ask(UserHeroAvatar portrait, Action<string>? question)
    {
        // An empty place is named like "Avatar2", which is no hero's id, so it must not reach the
        // listeners.
        if (!pulled.isBusy && !portrait.empty)
            question?.Invoke(portrait.sceneObject.name);
    }

    private void AskToLeave(UserHeroAvatar place) =>
        Ask(place, attackTeam.Contains(place) ? OnRemoveAttackTeamHero : OnRemoveDefendersTeamHero);

    private void DragBegin(UserHeroAvatar portrait, Vector2 delta)
    {
        // Places of a team have no PvpHeroAvatar. For them Find gives null, the pattern doesn't
        // match and the drag may begin.
        if (pulled.isBusy || portrait.empty || portrait.Find<PvpHeroAvatar>() is { canBePlaced: false })
            return;
        pulled.Begin(portrait, delta);
        // For a hero from the list this lights the free places; for one from a team it gets null
        // and lights none.
        Invite(portrait.Find<PvpHeroAvatar>());
    }

    private void Drag(UserHeroAvatar portrait, Vector2 delta)
    {
        if (pulled.Holds(portrait))
            pulled.Move(delta);
    }

    /// <summary>
    /// A hero from the list asks to join the team whose area he is over, and the attackers win if
    /// he is over both. A hero pulled out of a team asks to leave it, wherever he is dropped.
    /// </summary>
    private void DragEnd(UserHeroAvatar portrait)
    {
        if (!pulled.Holds(portrait))
            return;
        bool isHero = portrait.Find<PvpHeroAvatar>() is not null;
        Action<string>? wish =
            !isHero ? null
            : IsOver(attackTeamPlace) ? OnAddAttackTeamHero
            : IsOver(defendersTeamPlace) ? OnAddDefendersTeamHero
            : null;
        // Sends the portrait back when a hero from the list is over neither area, or when one from
        // a team hasn't really been pulled out.
        if (isHero ? wish is null : !pulled.isPulled)
        {
            Invite(null);
            pulled.SendBack(pulled.Drop);
            return;
        }
        Invite(null);
        // Drop comes before the question, because Ask does nothing while the pulled portrait is
        // busy.
        pulled.Drop();
        if (isHero)
            Ask(portrait, wish);
        else
            AskToLeave(portrait);
    }

    private bool IsOver(RectTransform place)
    {
        Span<Vector2> team = stackalloc Vector2[4],
            hero = stackalloc Vector2[4];
        place.GetWorldCorners(team);
        avatarPlacement.sceneObject.rectangle.GetWorldCorners(hero);
        // Corner 0 is the lower left and corner 2 the upper right. The rectangles overlap when
        // each begins before the other ends on both axes: 90 to 150 overlaps 0 to 100, but 100 to
        // 160 merely touches it and doesn't count.
        return hero[0].X < team[2].X && team[0].X < hero[2].X && hero[0].Y < team[2].Y && team[0].Y < hero[2].Y;
    }

    private void SetUnlocked(string heroId, bool unlocked)
    {
        if (!heroPortraits.TryGetValue(heroId, out PvpHeroAvatar? avatar))
            return;
        avatar.unlocked = unlocked;
        // The notification tells of a coat that waits to be unlocked, so it goes once that is
        // done. Locking leaves it as it is.
        if (unlocked)
            avatar.notify = false;
    }

    /// <summary>
    /// A hero who already has a place in this team is left alone, so a repeated call doesn't fill a
    /// second place.
    /// </summary>
    private void Add(string heroId, UserHeroAvatar[] team, Action<PvpHeroAvatar> mark)
    {
        if (!heroPortraits.TryGetValue(heroId, out PvpHeroAvatar? avatar) || PlaceOf(heroId, team) is not null)
            return;
        if (Array.Find(team, static place => place.empty) is { } free)
        {
            free.CloneAvatarFrom(avatar.portrait);
            free.title?.ShowAs(avatar.portrait.title);
            // From now on the place answers to the hero's id: PlaceOf finds it, and its gestures
            // ask about this hero.
            free.sceneObject.name = heroId;
        }
        GroupOf(avatar).ForEach(mark);
    }

    private void Remove(string heroId, UserHeroAvatar[] team, Action<PvpHeroAvatar> mark)
    {
        if (!heroPortraits.TryGetValue(heroId, out PvpHeroAvatar? avatar))
            return;
        if (PlaceOf(heroId, team) is { } place)
            Clear(place, team);
        // The flags of the whole group are cleared, even if this hero himself had no place.
        GroupOf(avatar).ForEach(mark);
    }

    private void Clear(UserHeroAvatar place, UserHeroAvatar[] team)
    {
        place.Clear();
        place.title?.ShowAs(null);
        // Gives the place its own name back, counted from 1. With the old id left in it, PlaceOf
        // would still find the hero in the team.
        place.sceneObject.name = $"Avatar{Array.IndexOf(team, place) + 1}";
    }

    /// <summary>
    /// Shows where the dragged hero may go: the first free place of each team in which his group
    /// isn't used yet. Null puts all invitations out.
    /// </summary>
    private void Invite(PvpHeroAvatar? hero)
    {
        foreach (SceneObject invitation in invitations)
            invitation.active = false;
        if (hero is null)
            return;
        if (!hero.usedInAttack && Array.FindIndex(attackTeam, static place => place.empty) is >= 0 and int attacker)
            invitations[attacker].active = true;
        // The defenders' invitations follow the attackers'. With three attackers, the defenders'
        // place 1 has invitation 3 + 1 = 4.
        if (!hero.usedInDefenders && Array.FindIndex(defendersTeam, static place => place.empty) is >= 0 and int defender)
            invitations[attackTeam.Length + defender].active = true;
    }

    /// <summary>
    /// A hero without a group counts as a group of one, so the callers need no special case.
    /// </summary>
    private List<PvpHeroAvatar> GroupOf(PvpHeroAvatar avatar) =>
        skinGroups.Values.FirstOrDefault(group => group.Contains(avatar)) ?? [avatar];

    private static UserHeroAvatar? PlaceOf(string heroId, UserHeroAvatar[] team) =>
        Array.Find(team, place => place.sceneObject.name == heroId);

    private static void MoveBehind(PvpHeroAvatar avatar, PvpHeroAvatar last)
    {
        int index = last.transform.siblingIndex;
        // Taking the portrait out shifts those behind it by one. From 2 to behind 5: the last
        // member slides to 4, so 5 is right. From 7 to behind 3: nothing before it moves, so 4 is
        // right.
        avatar.transform.siblingIndex = avatar.transform.siblingIndex < index ? index : index + 1;
    }
}

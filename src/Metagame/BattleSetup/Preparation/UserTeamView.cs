using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>
/// Shows the player's heroes, and the places of his team. A double click or a drag brings a hero from one to the other, a click or a hold
/// shows his card.
/// Each portrait's object is named after the hero's id.
/// </summary>
public sealed class UserTeamView : ComponentUnderProfiler
{
    private readonly Dictionary<string, UserHeroAvatar> heroPortraits = [];
    private readonly Queue<UserHeroAvatar> cachedPortraits = [];
    private SceneObject[] invitations = [];
    private PulledPortrait pulled = null!;

    /// <summary>Raised when the player wants this hero in his team.</summary>
    public event Action<string>? OnHeroDoubleClicked;
    public event Action<string>? OnHeroClicked;
    public event Action<string>? OnHeroHold;

    /// <summary>Raised when the player asks about the mercenary in his team.</summary>
    public event Action<string>? OnTeamMercenaryClicked;
    public event Action<string>? OnMercenaryHold;
    public event Action? OnHeroHoldFinished;
    public event Action<string>? OnRemoveTeamHero;

    /// <summary>Raised when the player wants to choose another mercenary.</summary>
    public event Action? OnMercenaryClicked;

    /// <summary>Raised when the player wants the mercenary in his team.</summary>
    public event Action? OnMercenaryDoubleClicked;

    /// <summary>Raised when somebody has come into the team or left it, or is hurt or healed there.</summary>
    public event Action? OnTeamChanged;

    /// <summary>The places of the team, in their order.</summary>
    public required UserHeroAvatar[] attackTeam { get; init; }
    public required Transform userHeroes { get; init; }

    /// <summary>Makes a portrait below this parent.</summary>
    public required Func<Transform, UserHeroAvatar> userHeroPortraitTemplate { get; init; }

    /// <summary>The portrait that follows the pointer while a hero is dragged. It lies above all else.</summary>
    public required UserHeroAvatar avatarPlacement { get; init; }

    /// <summary>
    /// The mercenary, who stands among those to choose from: beside the team his place would look like one more in it.
    /// </summary>
    public MercenaryHeroAvatar? mercenariesItem { get; init; }

    /// <summary>Those of the team who can fight.</summary>
    public IEnumerable<string> standing =>
        attackTeam.Where(static place => !place.empty && !place.deadIcon.sceneObject.active).Select(static place => place.sceneObject.name);

    private bool hasRoom => attackTeam.Any(static place => place.empty);

    public void SetPortraitForUserHero(string heroId, IHeroResource avatar, bool locked, int heroOrder)
    {
        if (!heroPortraits.TryGetValue(heroId, out UserHeroAvatar? portrait))
        {
            portrait = cachedPortraits.Count > 0 ? cachedPortraits.Dequeue() : MakePortrait();
            portrait.sceneObject.name = heroId;
            portrait.Show();
            portrait.ShowFree();
            heroPortraits.Add(heroId, portrait);
        }
        portrait.transform.siblingIndex = mercenariesItem is null ? heroOrder - 1 : heroOrder; // the mercenary stands before them
        portrait.ShowLocked(locked);
        avatar.ConnectToPortrait(portrait);
    }

    public void SetHeroTitle(string heroId, string nameId, int level, bool isAtLimit) =>
        Source(heroId)?.title?.ShowWith(nameId, level, isAtLimit);

    public void UpdatePortraitForUserHero(string heroId, IHeroResource avatar)
    {
        if (!heroPortraits.TryGetValue(heroId, out UserHeroAvatar? portrait))
            return;
        avatar.ConnectToPortrait(portrait);
        if (PlaceOf(heroId) is { } place)
            avatar.ConnectToPortrait(place);
    }

    public void AddHeroToTeam(string heroId)
    {
        if (Array.Find(attackTeam, place => place.empty) is not { } free || Source(heroId) is not { } source)
            return;
        free.CloneAvatarFrom(source);
        free.title?.ShowAs(source.title);
        free.sceneObject.name = heroId;
        if (source is UserHeroAvatar hero)
            hero.ShowInUse();
        else
            mercenariesItem!.ShowInUse();
        OnTeamChanged?.Invoke();
    }

    public void RemoveHeroFromTeam(string heroId)
    {
        if (PlaceOf(heroId) is not { } place)
            return;
        if (Source(heroId) is { } source)
        {
            source.CloneAvatarFrom(place);
            if (source is UserHeroAvatar hero)
                hero.ShowFree();
            else
                mercenariesItem!.ShowFree();
        }
        Clear(place);
    }

    public void SetHeroHealth(string heroId, float healthPercent)
    {
        UserHeroAvatar? place = PlaceOf(heroId);
        place?.SetHealthPercent(healthPercent);
        // A hero who is in the team shows his wounds there.
        if (place is null || healthPercent > .99f)
            heroPortraits.GetValueOrDefault(heroId)?.SetHealthPercent(healthPercent);
        if (place is not null)
            OnTeamChanged?.Invoke();
    }

    public void SetHeroHealthRestoreTime(string heroId, int timeLeft) =>
        (PlaceOf(heroId) ?? heroPortraits.GetValueOrDefault(heroId))?.SetHealthRestoreTime(timeLeft);

    public void ClearTeamPortraits()
    {
        CompleteDrag();
        foreach (UserHeroAvatar place in attackTeam)
        {
            Clear(place);
            place.handleDrag = true;
            place.disabledDoubleClick = false;
        }
        foreach (UserHeroAvatar portrait in heroPortraits.Values)
        {
            portrait.Clear();
            portrait.Hide();
            cachedPortraits.Enqueue(portrait);
        }
        heroPortraits.Clear();
        mercenariesItem?.ShowFree();
    }

    public void UnlockMercenariesControls(bool unlock)
    {
        if (mercenariesItem is not null)
            mercenariesItem.whole.active = unlock;
    }

    public void SetMercenaryPortrait(string heroId, IHeroResource avatar)
    {
        if (mercenariesItem is null)
            return;
        if (mercenariesItem.sceneObject.name != heroId)
            mercenariesItem.ShowFree();
        mercenariesItem.sceneObject.name = heroId;
        avatar.ConnectToPortrait(mercenariesItem);
        mercenariesItem.ShowFilled();
    }

    /// <summary>Blocks double clicks and drags on the team's places once the team is settled.</summary>
    public void DisableTouches()
    {
        foreach (UserHeroAvatar place in attackTeam)
            (place.handleDrag, place.disabledDoubleClick) = (false, true);
    }

    /// <summary>Ends a drag and leaves the hero where he was.</summary>
    public void CompleteDrag()
    {
        pulled.Drop();
        Invite(false);
    }

    protected override void Created()
    {
        foreach (UserHeroAvatar place in attackTeam)
        {
            Clear(place);
            Connect(
                place,
                () => Ask(place, IsMercenary(place) ? OnTeamMercenaryClicked : OnHeroClicked),
                () => Ask(place, OnRemoveTeamHero),
                () => Ask(place, IsMercenary(place) ? OnMercenaryHold : OnHeroHold)
            );
        }
        pulled = avatarPlacement.sceneObject.Add<PulledPortrait>();
        avatarPlacement.Hide();
        invitations = [.. attackTeam.Select(place => place.AddInvitation())];
        Invite(false);
        if (mercenariesItem is not { } mercenary)
            return;
        OnTeamChanged += () => mercenary.ShowRoom(Array.Exists(attackTeam, static place => place.empty));
        Connect(mercenary, ChangeMercenary, UseMercenary, () => Ask(mercenary, OnMercenaryHold));
        mercenary.change.clicked = ChangeMercenary;
    }

    private UserHeroAvatar MakePortrait()
    {
        UserHeroAvatar portrait = userHeroPortraitTemplate(userHeroes);
        portrait.sceneObject.tag = "AvailableHero";
        Connect(portrait, () => Ask(portrait, OnHeroClicked), () => PlaceHero(portrait), () => Ask(portrait, OnHeroHold));
        return portrait;
    }

    private void Connect(ImageMiniAvatarView portrait, Action clicked, Action doubleClicked, Action held)
    {
        portrait.OnClicked += _ => clicked();
        portrait.OnDoubleClicked += _ => doubleClicked();
        portrait.OnHoldStart += _ => held();
        portrait.OnHoldFinish += _ => OnHeroHoldFinished?.Invoke();
        portrait.OnDragBegin += (_, delta) => DragBegin(portrait, delta);
        portrait.OnDragging += (_, delta) => Drag(portrait, delta);
        portrait.OnDragEnd += (_, _) => DragEnd(portrait);
    }

    private void Ask(ImageMiniAvatarView portrait, Action<string>? question)
    {
        if (!pulled.isBusy && !portrait.empty)
            question?.Invoke(portrait.sceneObject.name);
    }

    private void PlaceHero(UserHeroAvatar portrait)
    {
        if (!portrait.inUse)
            Ask(portrait, OnHeroDoubleClicked);
    }

    private void ChangeMercenary()
    {
        if (!pulled.isBusy && mercenariesItem is { inUse: false })
            OnMercenaryClicked?.Invoke();
    }

    private void UseMercenary()
    {
        if (!pulled.isBusy && mercenariesItem is { inUse: false })
            OnMercenaryDoubleClicked?.Invoke();
    }

    private void DragBegin(ImageMiniAvatarView portrait, Vector2 delta)
    {
        if (pulled.isBusy || portrait.empty || portrait is UserHeroAvatar { inUse: true } or MercenaryHeroAvatar { inUse: true })
            return;
        pulled.Begin(portrait, delta);
        if (!attackTeam.Contains(portrait))
            Invite(true);
    }

    private void Drag(ImageMiniAvatarView portrait, Vector2 delta)
    {
        if (pulled.Holds(portrait))
            pulled.Move(delta);
    }

    private void DragEnd(ImageMiniAvatarView portrait)
    {
        if (!pulled.Holds(portrait))
            return;
        bool isPlace = attackTeam.Contains(portrait);
        if (!pulled.isPulled || !isPlace && !hasRoom)
        {
            pulled.SendBack(CompleteDrag);
            return;
        }
        CompleteDrag();
        if (isPlace)
            Ask(portrait, OnRemoveTeamHero);
        else if (portrait is UserHeroAvatar hero)
            PlaceHero(hero);
        else
            UseMercenary();
    }

    /// <summary>Marks the place that whoever is being dragged would get.</summary>
    private void Invite(bool isPulled)
    {
        int free = isPulled ? Array.FindIndex(attackTeam, static place => place.empty) : -1;
        for (int i = 0; i < invitations.Length; i++)
            invitations[i].active = i == free;
    }

    private ImageMiniAvatarView? Source(string heroId) =>
        heroPortraits.TryGetValue(heroId, out UserHeroAvatar? portrait) ? portrait
        : mercenariesItem?.sceneObject.name == heroId ? mercenariesItem
        : null;

    private UserHeroAvatar? PlaceOf(string heroId) => Array.Find(attackTeam, place => place.sceneObject.name == heroId);

    private bool IsMercenary(UserHeroAvatar place) => mercenariesItem?.sceneObject.name == place.sceneObject.name;

    private void Clear(UserHeroAvatar place)
    {
        place.Clear();
        place.title?.ShowAs(null);
        place.sceneObject.name = $"AttackAvatar{Array.IndexOf(attackTeam, place) + 1}";
        OnTeamChanged?.Invoke();
    }
}

/// <summary>The portrait of the hired mercenary. While he is in the team it is grey here.</summary>
public sealed class MercenaryHeroAvatar : ImageMiniAvatarView
{
    /// <summary>The mercenary's place with all that belongs to it.</summary>
    public required SceneObject whole { get; init; }
    public required Image emptySign { get; init; }

    /// <summary>The button that offers other mercenaries.</summary>
    public required Button change { get; init; }
    public bool inUse { get; private set; }

    public void ShowInUse() => SetInUse(true);

    public void ShowFree() => SetInUse(false);

    /// <summary>Greys the invitation to hire somebody while the team is full.</summary>
    public void ShowRoom(bool hasRoom) => emptySign.effectAmount = hasRoom ? 0 : 1;

    public void ShowFilled()
    {
        emptySign.sceneObject.active = empty;
        if (empty)
            title?.ShowAs(null);
        SetInUse(inUse);
    }

    protected override void Created()
    {
        base.Created();
        ShowFilled();
    }

    private void SetInUse(bool used)
    {
        inUse = used;
        heroAvatar.effectAmount = used ? 1 : 0;
        change.sceneObject.active = !used && !empty;
    }
}

/*
 * Keeps the bar of coming turns in step with the match. FillInitiativeBar leads: it exchanges the
 * big avatar, asks GetNextUnit repeatedly who follows, and for each slot clears what doesn't
 * belong, then reuses or creates an avatar and lets it glide there. The list initiativeAvatars
 * holds small avatars that have a slot; one that leaves is taken off it first and destroyed when
 * its tween ends. Tweens are tied to their avatar, so a new glide can stop earlier ones.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud.Initiative;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The order of turns: a big avatar for whose turn it is, small ones for who comes next.</summary>
public sealed partial class UiGameHud
{
    /// <summary>
    /// The array initiativeSlots needs at least this many entries, since FillInitiativeBar indexes
    /// it from 0 to 4.
    /// </summary>
    public const int INITIATIVE_UNITS_COUNT = 5;

    private const int MostTries = 8;
    private const float GlideSeconds = .8f;
    private const float SlotSeconds = .4f;
    private const float StepSeconds = .1f;

    private readonly List<UiGameHudInitiativeAvatar> initiativeAvatars = [];
    private UiGameHudInitiativeAvatar? bigInitiativeAvatar;
    private Tween? bigEntrance;

    public required RectTransform bigInitiativeSlot { get; init; }
    public required RectTransform bigInitiativeSlotOut { get; init; }
    public required RectTransform initiativeSlotEnter { get; init; }
    public required RectTransform[] initiativeSlots { get; init; }
    public required RectTransform initiativeSlotOut { get; init; }
    public required Label roundObj { get; init; }

    public void InitInitiativeBar()
    {
        foreach (UiGameHudInitiativeAvatar avatar in initiativeAvatars)
            avatar.sceneObject.Destroy();
        initiativeAvatars.Clear();
        foreach (Unit unit in scene.match.units)
            scene.uiStats.Get(unit).dead = unit.dead;
    }

    /// <summary>
    /// Updates the order of turns: avatars that stay move on, those that leave go one after the other, and new ones enter at the end.
    /// </summary>
    public void FillInitiativeBar()
    {
        Match match = scene.match;
        if (!match.aliveUnits.Any() || scene.context.activeUnit is not { } active)
            return;
        (int c1, int c2) = (match.team1.currentIndex, match.team2.currentIndex);
        roundObj.text = string.Format(
            CultureInfo.InvariantCulture,
            Localization.Loc("notify_round", Localization.Dir.ui),
            active.team.round + 1
        );
        ExchangeBigAvatar(active);
        queueFire?.Play("hud_queue_fire");

        // Both indexes are local copies, so looking ahead leaves those of the match alone.
        Unit? current = GetNextUnit(active.team, ref c1, ref c2);
        // If the next unit stands in slot 2, the avatars in slots 0 and 1 leave after 0 and .1 s,
        // and the filling below goes on from .2 s.
        float delay = 0;
        if (current is not null && FindInitiativeAvatar(current) is { } first)
            for (int slot = 0; slot < first.slotIndex; slot++, delay += StepSeconds)
                if (initiativeAvatars.Find(avatar => avatar.slotIndex == slot) is { } leaving)
                    SendOut(leaving, delay);
        for (int slot = 0; slot < INITIATIVE_UNITS_COUNT; slot++, delay += StepSeconds)
        {
            // Done even without a next unit, so that slots past the end of the order become empty.
            ClearSlot(slot, current, delay);
            if (current is null)
                continue;
            Glide(AvatarFor(current, slot), initiativeSlots[slot], delay);
            current = GetNextUnit(current.team, ref c1, ref c2);
        }
    }

    /// <param name="teamIndex1">The current turn slots of both teams. Each call moves them on.</param>
    /// <returns>None when nobody is left who could act.</returns>
    public Unit? GetNextUnit(Team activeTeam, ref int teamIndex1, ref int teamIndex2)
    {
        Team team = activeTeam;
        // An index without a living unit passes the turn to the other side, so eight tries give
        // each side four.
        for (int tries = 0; tries < MostTries; tries++)
        {
            // The side that gives up the turn moves its index on; the side that takes it is read
            // at the index it has. With both at 0, the players active and maxIndex above 1, the
            // first call raises teamIndex1 to 1 and looks for the other side's unit 0; the next
            // raises teamIndex2 and looks for the players' unit 1.
            team = team.opposite;
            bool isFirst = team.isPlayers;
            if (isFirst)
                teamIndex2 = teamIndex2 + 1 < team.maxIndex ? teamIndex2 + 1 : 0;
            else
                teamIndex1 = teamIndex1 + 1 < team.maxIndex ? teamIndex1 + 1 : 0;
            int wanted = isFirst ? teamIndex1 : teamIndex2;
            foreach (Unit unit in team.units)
                if (unit.alive && unit.index == wanted)
                    return unit;
        }
        return null;
    }

    /// <summary>
    /// A unit can stand in several slots, as when only two are left; the one nearest to its turn
    /// counts.
    /// </summary>
    public UiGameHudInitiativeAvatar? FindInitiativeAvatar(Unit unit) =>
        initiativeAvatars.Where(avatar => avatar.unit == unit).MinBy(avatar => avatar.slotIndex);

    public UiGameHudInitiativeAvatar CreateBigInitiativeAvatar(Transform root) => InitiativeAvatarTemplate.Make(root, isBig: true);

    public UiGameHudInitiativeAvatar CreateSmallInitiativeAvatar(Transform root) => InitiativeAvatarTemplate.Make(root, isBig: false);

    private void ReleaseInitiativeBar()
    {
        bigInitiativeAvatar?.Release();
        foreach (UiGameHudInitiativeAvatar avatar in initiativeAvatars)
            avatar.Release();
    }

    private void ExchangeBigAvatar(Unit unit)
    {
        // When a turn passes at once, the large avatar may still be entering: it is replaced all the same.
        bigEntrance?.Kill();
        if (bigInitiativeAvatar is { } old)
            Glide(old, bigInitiativeSlotOut, 0).Then(() => Drop(old));
        // The slot has no avatar until the tween below ends, so another exchange in that time
        // finds no old one to send out.
        bigInitiativeAvatar = null;
        bigEntrance = world
            .tweens.To(() => bigInitiativeSlot.localScale, value => bigInitiativeSlot.localScale = value, Vector3.One, SlotSeconds)
            .For(this)
            .Then(() =>
            {
                UiGameHudInitiativeAvatar entering = bigInitiativeAvatar = CreateBigInitiativeAvatar(bigInitiativeSlot);
                entering.Init(unit);
                entering.transform.localScale = new(.4f);
                Scale(entering, 1, 0);
            });
    }

    // Removes the avatar in a slot unless it shows the unit that belongs there. Avatars of fallen units shrink away.
    private void ClearSlot(int slot, Unit? next, float delay)
    {
        if (initiativeAvatars.Find(avatar => avatar.slotIndex == slot && avatar.isDead) is { } fallen)
        {
            initiativeAvatars.Remove(fallen);
            Scale(fallen, 0, delay).Then(() => Drop(fallen));
        }
        // The fallen avatar is off the list by now, so this loop can't cut its shrinking short. It
        // runs backwards because RemoveAt shifts the later entries.
        for (int i = initiativeAvatars.Count - 1; i >= 0; i--)
        {
            UiGameHudInitiativeAvatar other = initiativeAvatars[i];
            if (other.slotIndex != slot || other.unit == next)
                continue;
            initiativeAvatars.RemoveAt(i);
            Drop(other);
        }
    }

    private UiGameHudInitiativeAvatar AvatarFor(Unit unit, int slot)
    {
        // Slots before this one are left out: an avatar placed there may show the same unit for an
        // earlier turn, and must stay.
        UiGameHudInitiativeAvatar? avatar = initiativeAvatars.Find(known => known.unit == unit && known.slotIndex >= slot && !known.isDead);
        if (avatar is null)
        {
            // Glide aims at a slot's local position, so the avatar needs the same parent as the
            // slots.
            avatar = CreateSmallInitiativeAvatar(initiativeSlots[0].parent!);
            avatar.Init(unit);
            avatar.transform.position = initiativeSlotEnter.position;
            initiativeAvatars.Add(avatar);
        }
        avatar.slotIndex = slot;
        return avatar;
    }

    private void SendOut(UiGameHudInitiativeAvatar avatar, float delay)
    {
        // Drop releases the avatar again after the glide, so Release has to bear a second call.
        avatar.Release();
        initiativeAvatars.Remove(avatar);
        avatar.slotIndex = UiGameHudInitiativeAvatar.NoSlot;
        Glide(avatar, initiativeSlotOut, delay).Then(() => Drop(avatar));
    }

    private Tween Glide(UiGameHudInitiativeAvatar avatar, Transform to, float delay)
    {
        // Stops what still runs on this avatar, or two glides would write its position at once.
        world.tweens.Kill(avatar);
        return world
            .tweens.To(
                () => avatar.transform.localPosition,
                value => avatar.transform.localPosition = value,
                to.localPosition,
                GlideSeconds
            )
            .Delay(delay)
            .For(avatar);
    }

    private Tween Scale(UiGameHudInitiativeAvatar avatar, float to, float delay) =>
        world
            .tweens.To(() => avatar.transform.localScale, value => avatar.transform.localScale = value, new Vector3(to), GlideSeconds)
            .Delay(delay)
            .For(avatar);

    private static void Drop(UiGameHudInitiativeAvatar avatar)
    {
        avatar.Release();
        avatar.sceneObject.Destroy();
    }
}

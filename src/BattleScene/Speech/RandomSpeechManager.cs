/*
 * Turns battle events into short talks between units. The event methods pass a unit or a team with
 * a trigger to StartSequence, which picks a fitting line; TryToShowSequence rolls for it and
 * starts Speak, and ShowLines shows line after line, taking the answers from CalcNextSequenceItem.
 * The active line doubles as a lock: while it is set, new events start nothing, and Speak clears
 * it at the end. LoadConfigs has to come first, since without its counts and templates nobody
 * speaks.
 */
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Speech;

/// <summary>
/// Lets fighters remark on what happens, and others answer. It never uses the match's random generator, so that a battle runs alike whether
/// it is watched or not.
/// </summary>
public sealed partial class RandomSpeechManager(ResourceLibrary resources) : ObjectUnderProfiler
{
    /// <summary>
    /// Compared for equality with the trigger of a template's line, so changing a value here
    /// silences the lines written for it.
    /// </summary>
    public const string TRIGGER_ROUND = "round",
        TRIGGER_TURN = "turn",
        TRIGGER_HIT = "hit",
        TRIGGER_DAMAGE = "damage",
        TRIGGER_KILLED = "killed",
        TRIGGER_HEAL = "heal",
        TRIGGER_HEALED = "healed",
        TRIGGER_ENEMY_KILLED = "enemyKilled",
        TRIGGER_TEAMMATE_KILLED = "teammateKilled";

    private const string Location = "Configs/RandomSpeech";

    private int randomSpeechChainLength;
    /// <summary>
    /// The talks still left. Each talk that starts takes one, a failed roll takes none.
    /// </summary>
    private int randomSpeechChainsCount;
    private bool isOver;

    public IReadOnlyList<RandomSpeechProbabilityItem> probabilities { get; private set; } = [];
    public IReadOnlyList<RandomSpeechTemplate> templates { get; private set; } = [];

    /// <summary>The line that is being said or about to be; none while everybody is silent.</summary>
    public SequenceItem? active { get; private set; }

    private bool maySpeak => active is null && randomSpeechChainsCount > 0 && SceneManager.Running.context.winner is null;

    /// <param name="randomSpeechChainLength">The most lines of one talk.</param>
    /// <param name="randomSpeechChainsCount">The most talks of the battle.</param>
    public IEnumerator LoadConfigs(int randomSpeechChainLength, int randomSpeechChainsCount)
    {
        (this.randomSpeechChainLength, this.randomSpeechChainsCount) = (randomSpeechChainLength, randomSpeechChainsCount);
        ResourceRequest<RandomSpeechConfig> request = resources.LoadLater<RandomSpeechConfig>(Location);
        yield return request;
        if (request.result is { } config)
            (probabilities, templates) = (config.probabilities, config.templates);
        else
            Log.Error("Cannot load random speech config.");
    }

    public void OnRoundStart() => StartSequence(SceneManager.Running.match.team1, TRIGGER_ROUND);

    public void OnTurnStart() => StartSequence(SceneManager.Running.context.activeUnit, TRIGGER_TURN);

    public void OnHeroHit(Unit? unit) => StartSequence(unit, TRIGGER_HIT);

    public void OnHeroDamage(Unit? unit) => StartSequence(unit, TRIGGER_DAMAGE);

    public void OnHeal(Unit? caster, Unit? target)
    {
        if (caster is null || target is null || caster == target)
            return;
        // The healer goes first. If its line passes the roll, active is set at once and the next
        // call does nothing; if not, the healed unit gets a roll of its own.
        StartSequence(caster, TRIGGER_HEAL);
        StartSequence(target, TRIGGER_HEALED);
    }

    public void OnHeroDeath(Unit? unit)
    {
        if (unit is null)
            return;
        // The unit whose turn it is counts as the killer, unless it stands on the fallen unit's
        // side. The fallen unit must still have its team here.
        if (SceneManager.Running.context.activeUnit is { } killer && killer.team != unit.team)
            StartSequence(killer, TRIGGER_KILLED);
        StartSequence(unit.team, TRIGGER_TEAMMATE_KILLED);
        StartSequence(unit.team.opposite, TRIGGER_ENEMY_KILLED);
    }

    /// <summary>The battle is over: whoever speaks breaks off, and nobody answers.</summary>
    public void BreakOff()
    {
        // A talk may still be waiting for its place, with no bubble to hide; this flag then keeps
        // ShowLines from showing it.
        isOver = true;
        if (active is not null)
            SceneManager.Running.uiGameHud.randomSpeechView.item.Hide();
    }

    public void StartSequence(Unit? unit, string trigger)
    {
        if (maySpeak && unit is { alive: true } && FindLine(unit, trigger) is { } line)
            TryToShowSequence(line, trigger);
    }

    /// <summary>Lets a unit of the team begin a conversation about an event.</summary>
    public void StartSequence(Team team, string trigger)
    {
        if (!maySpeak)
            return;
        List<SequenceItem> lines = [];
        foreach (Unit unit in team.aliveUnits)
            if (FindLine(unit, trigger) is { } line)
                lines.Add(line);
        // Each unit has put at most one line into this draw, and only the drawn line is rolled
        // for. If it fails, no teammate tries instead.
        if (lines.Count > 0)
            TryToShowSequence(lines.GetRandom(SharedRandomGenerator.self), trigger);
    }

    private SequenceItem? FindLine(Unit unit, string trigger) =>
        FindTemplate(unit) is { } template && template.FindByTrigger(trigger) is { } item ? new(unit, template, item, 0) : null;

    private RandomSpeechTemplate? FindTemplate(Unit unit)
    {
        foreach (RandomSpeechTemplate template in templates)
            if (template.id == unit.hero.randomSpeechTemplate)
                return template;
        return null;
    }

    private void TryToShowSequence(SequenceItem line, string trigger)
    {
        // A line with probability 30 passes on rolls from 0 to 29, and one with 0 never passes.
        if (SharedRandomGenerator.self.Get(0, 100) >= line.item.probability)
        {
            Log.Info($"trigger [{trigger}] failed for unit {line.owner}");
            return;
        }
        Log.Info($"trigger [{trigger}] succeed for unit {line.owner} - tag [{line.item.tag}]");
        randomSpeechChainsCount--;
        // Set before the routine starts, so that a second event is refused even while this talk
        // waits for its place.
        active = line;
        SceneManager scene = SceneManager.Running;
        scene.uiGameHud.StartRoutine(scene.uiManager.WhileBusySemaphore(Speak(scene.uiGameHud.randomSpeechView)));
    }

    private IEnumerator Speak(RandomSpeechView view)
    {
        // A fault is logged here and active is cleared all the same; left set, it would keep
        // everybody silent from then on.
        yield return new Guarded(ShowLines(view), fault => Log.Error("RandomSpeechManager.Speak ~ the talk breaks off", fault));
        active = null;
    }

    private IEnumerator ShowLines(RandomSpeechView view)
    {
        HashSet<string> used = [active!.item.locId];
        // The first speaker may have died while the talk waited for its place, and then nothing is
        // said. An answer is drawn only after the bubble before it has closed, from the units
        // alive at that moment.
        for (SequenceItem? line = active; line is { owner.alive: true } && !isOver; active = line = CalcNextSequenceItem(line, used))
        {
            bool closed = false;
            view.Show(line, null, () => closed = true);
            while (!closed)
                yield return null;
        }
    }

    /// <param name="number">The line's number in its conversation, from 0.</param>
    public sealed record SequenceItem(Unit owner, RandomSpeechTemplate template, RandomSpeechTemplateItem item, int number);
}

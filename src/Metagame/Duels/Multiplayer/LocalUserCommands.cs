/*
 * Notices what the local player does in a shared battle and sends it to the game server as
 * numbered commands. Each handler listens to one source in the scene between Start and Stop and
 * raises OnAction. LocalUserCommandsSender adds the battle's id and the next number, and
 * SendCommandRequest queues the command and sends one at a time. The battle's id has to be set
 * before Activate, because it is read when a command arises.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud;
using Viruzurive.Player.Online;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.Metagame.Duels.Multiplayer;

/// <summary>The kinds of commands that one player's game sends to the other's.</summary>
public static class RemoteUserCommandType
{
    /// <summary>
    /// These numbers travel in the command's type, so both games must agree on them.
    /// </summary>
    public const int FINISH_TURN = 0;
    public const int MOVE_UNIT = 1;
}

public delegate void ActionPerformedDelegate(int commandType, string commandArgs);

/// <summary>Notices one kind of thing that the player does, to send it to the other game.</summary>
public interface ILocalUserCommandHandler
{
    event ActionPerformedDelegate? OnAction;
    void Start();
    void Stop();
}

public sealed class EndTurnCommandHandler : ObjectUnderProfiler, ILocalUserCommandHandler
{
    /// <summary>
    /// Kept from Start to Stop, so that the handler leaves the same hud it joined, even if the
    /// scene has another by then.
    /// </summary>
    private UiGameHud? hud;

    public event ActionPerformedDelegate? OnAction;

    public void Start()
    {
        hud = SceneManager.UiGameHud;
        if (hud is not null)
            hud.OnTurnButtonTap += Tell;
    }

    public void Stop()
    {
        if (hud is not null)
            hud.OnTurnButtonTap -= Tell;
        hud = null;
    }

    private void Tell() => OnAction?.Invoke(RemoteUserCommandType.FINISH_TURN, "");
}

public sealed class MoveUnitCommandHandler : ObjectUnderProfiler, ILocalUserCommandHandler
{
    private SceneContext? context;
    private ControlPlayer? activeControl;

    public event ActionPerformedDelegate? OnAction;

    public void Start()
    {
        context = SceneManager.Context;
        if (context is null)
            return;
        context.OnActiveControlChanged += Follow;
        // The event tells of later changes alone, so the control that is active now is followed at
        // once.
        Follow(context.control);
    }

    public void Stop()
    {
        if (context is not null)
            context.OnActiveControlChanged -= Follow;
        // Following null lets go of the last control; otherwise its moves would still be told
        // after Stop.
        Follow(null);
        context = null;
    }

    private void Follow(Control? control)
    {
        if (activeControl is not null)
            activeControl.OnUnitMoved -= Tell;
        // A control of another kind becomes null here, so moves made through it aren't sent.
        activeControl = control as ControlPlayer;
        if (activeControl is not null)
            activeControl.OnUnitMoved += Tell;
    }

    private void Tell(string unitName, IReadOnlyList<IntVector2> path) =>
        OnAction?.Invoke(
            RemoteUserCommandType.MOVE_UNIT,
            ServerText.Write(new MoveRecord(unitName, [.. path.Select(static cell => new CellRecord(cell.x, cell.y))]))
        );
}

/// <summary>
/// Carries the moved unit's name and the cells of its path, in the order in which they were
/// reported.
/// </summary>
public sealed record MoveRecord(string unit_id, CellRecord[] path);

public sealed record CellRecord(int x, int y);

public interface ILocalUserCommandsSender
{
    string battleId { set; }
    void Activate();
    void Deactivate();
}

/// <summary>Numbers the player's commands, over all his battles, and passes them on.</summary>
public sealed class LocalUserCommandsSender(ISendCommandRequest commandRequest) : ObjectUnderProfiler, ILocalUserCommandsSender
{
    private readonly List<ILocalUserCommandHandler> handlers = [];
    /// <summary>
    /// Grows before use, so the first command is number 1. Activate and Deactivate leave it alone.
    /// </summary>
    private int commandNo;

    public string battleId { private get; set; } = "";

    public void AddCommandHandler(ILocalUserCommandHandler handler)
    {
        // The subscription stays for good; Start and Stop of the handler decide whether anything
        // comes through it.
        handler.OnAction += (type, args) => commandRequest.Perform(battleId, ++commandNo, type, args);
        handlers.Add(handler);
    }

    public void Activate() => handlers.ForEach(static handler => handler.Start());

    public void Deactivate() => handlers.ForEach(static handler => handler.Stop());
}

public interface ISendCommandRequest
{
    void Perform(string battleId, int commandNo, int commandType, string commandArgs);
}

/// <summary>Sends commands in their order: one goes out again and again until the server has taken it, and the others wait.</summary>
public sealed class SendCommandRequest(IGameServerRequest request) : ObjectUnderProfiler, ISendCommandRequest
{
    private const int TimeoutSeconds = 60;

    /// <summary>
    /// The first text is the one being sent. It stays in the queue until the server has taken it.
    /// </summary>
    private readonly Queue<string> pendingRequests = new();

    public void Perform(string battleId, int commandNo, int commandType, string commandArgs)
    {
        pendingRequests.Enqueue(ServerText.Write(new CommandRecord(battleId, commandNo, commandType, commandArgs)));
        // A count of 1 means that the queue was empty and nothing is under way. Otherwise the
        // callback of the running request will reach this command.
        if (pendingRequests.Count == 1)
            SendFirst();
    }

    /// <summary>
    /// With A and B waiting, a failure leaves A in front and sends it again, while a success
    /// removes A and sends B. An empty queue ends the chain until the next Perform.
    /// </summary>
    private void SendFirst() => request.Send("add_command", pendingRequests.Peek(), TimeoutSeconds, true, (success, _) =>
        {
            if (success)
                _ = pendingRequests.Dequeue();
            if (pendingRequests.Count > 0)
                SendFirst();
        });

    public sealed record CommandRecord(string battle_id, int order, int type, string args);
}

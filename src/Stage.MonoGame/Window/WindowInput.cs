/*
 * Translates window, mouse, finger and key events into calls on the world's input. Mouse, finger
 * and window events arrive through a native SDL watch: Watch finds the instance again by its
 * handle, and Take reads the raw bytes and passes them to Touch or TakeWindowEvent. Keys and typed
 * text come from the game window's own events instead. What the frame loop has to know, such as
 * the wish for full screen or a minimized window, is kept as state until it asks. Dispose must run
 * to end the watch and let go of the handle.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Vector2 = System.Numerics.Vector2;

namespace Stage.MonoGame;

/// <summary>
/// Passes what happens in the window on to the world's input. It listens to the events themselves: a state asked for once
/// a frame would miss a quick click in a slow frame.
/// </summary>
internal sealed unsafe class WindowInput : IDisposable
{
    /// <summary>
    /// The mouse acts as finger 0; real fingers count from 1.
    /// </summary>
    private const int MouseFinger = 0;
    /// <summary>
    /// SDL also reports touches as movements of a mouse with this id. Take skips those, or each
    /// touch would count twice.
    /// </summary>
    private const uint MouseMadeOfTouch = uint.MaxValue;

    /// <summary>
    /// The keys that make a shortcut of A. A Mac's command keys are reported as the Windows keys.
    /// </summary>
    private static readonly Keys[] CommandKeys = OperatingSystem.IsMacOS()
        ? [Keys.LeftWindows, Keys.RightWindows]
        : [Keys.LeftControl, Keys.RightControl];

    private readonly World _world;
    private readonly GCHandle _self;
    /// <summary>
    /// Only F11 and Enter are entered here, to tell a first press from its repetitions.
    /// </summary>
    private readonly HashSet<Keys> _held = [];
    private bool _wantsFullScreen;

    public WindowInput(World world, GameWindow window)
    {
        _world = world;
        // Native code can't hold a managed reference, so it gets this handle. The handle also
        // keeps the object alive until Dispose frees it.
        _self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        // Other keys pass each time they repeat, so that holding Backspace goes on deleting.
        window.KeyDown += (_, pressed) =>
        {
            // A key that is held down is told of again and again. One Enter must not answer the next question, too.
            if (pressed.Key is Keys.F11 or Keys.Enter && !_held.Add(pressed.Key)) return;
            // A second wish before the frame loop has taken the first cancels it.
            if (IsForFullScreen(pressed.Key)) _wantsFullScreen = !_wantsFullScreen;
            else WithKey(pressed.Key, world.Input.PressKey);
        };
        window.KeyUp += (_, released) =>
        {
            _held.Remove(released.Key);
            WithKey(released.Key, world.Input.ReleaseKey);
        };
        window.TextInput += (_, typed) =>
        {
            // Enter, Tab and Backspace also arrive as characters here, but WithKey has already
            // passed them on as keys.
            if (!char.IsControl(typed.Character)) world.Input.Type(typed.Character.ToString());
        };
    }

    private enum Event : uint
    {
        Window = 0x200,
        /// <summary>
        /// Motion, down and up must keep following each other: Take subtracts MouseMotion to get
        /// the steps 0, 1 and 2 for Touch.
        /// </summary>
        MouseMotion = 0x400,
        MouseDown = 0x401,
        MouseUp = 0x402,
        MouseWheel = 0x403,
        FingerDown = 0x700,
        FingerUp = 0x701,
        FingerMotion = 0x702,
    }

    /// <summary>
    /// Stays true until the window is maximized or restored. StageWindow pauses the world by it in
    /// each update.
    /// </summary>
    public bool IsMinimized { get; private set; }

    /// <summary>True while the player works in another window.</summary>
    public bool IsInBackground { get; private set; }

    public void Dispose()
    {
        // The watch must end before the handle is freed, because Watch looks up its target. SDL
        // finds the watch by the same pair of function and data that was added.
        Sdl.RemoveEventWatch(&Watch, GCHandle.ToIntPtr(_self));
        _self.Free();
    }

    /// <summary>True once after the player has asked to fill the screen, or to leave it again.</summary>
    public bool TakeWishForFullScreen()
    {
        var wants = _wantsFullScreen;
        _wantsFullScreen = false;
        return wants;
    }

    /// <summary>
    /// Enter alone belongs to the world; only together with Alt does it change the screen.
    /// </summary>
    private static bool IsForFullScreen(Keys pressed) => pressed == Keys.F11
        || (pressed == Keys.Enter && IsAnyDown([Keys.LeftAlt, Keys.RightAlt]));

    private static bool IsAnyDown(Keys[] keys) => Array.Exists(keys, Keyboard.GetState().IsKeyDown);

    private static void WithKey(Keys pressed, Action<Key> tell)
    {
        // Keys without a counterpart give null and are not told. A plain A is one of them and
        // comes in as typed text.
        Key? key = pressed switch
        {
            Keys.Escape => Key.Escape,
            Keys.Enter => Key.Enter,
            Keys.Tab => Key.Tab,
            Keys.Back => Key.Backspace,
            Keys.Delete => Key.Delete,
            Keys.Left => Key.Left,
            Keys.Right => Key.Right,
            Keys.Up => Key.Up,
            Keys.Down => Key.Down,
            Keys.Home => Key.Home,
            Keys.End => Key.End,
            Keys.A when IsAnyDown(CommandKeys) => Key.SelectAll,
            _ => null,
        };
        if (key is { } known) tell(known);
    }

    /// <summary>
    /// SDL calls this for each event. An exception must not leave it, as there is only native code
    /// above to receive it.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Watch(nint data, byte* happened)
    {
        ((WindowInput)GCHandle.FromIntPtr(data).Target!).Take(new ReadOnlySpan<byte>(happened, 56));
        // SDL ignores what a watch returns.
        return 1;
    }

    private void Take(ReadOnlySpan<byte> happened)
    {
        // The offsets follow SDL's event structures, which begin with the kind. The furthest read
        // ends at byte 32, well within the 56 given.
        int Number(int at, ReadOnlySpan<byte> from) => MemoryMarshal.Read<int>(from[at..]);
        float Share(int at, ReadOnlySpan<byte> from) => MemoryMarshal.Read<float>(from[at..]);

        var kind = (Event)Number(0, happened);
        switch (kind)
        {
            case Event.Window:
                TakeWindowEvent(happened[12]);
                break;
            case Event.MouseMotion or Event.MouseDown or Event.MouseUp when (uint)Number(12, happened) != MouseMadeOfTouch:
                // Byte 16 is the button only when one goes down or up, and 1 is the left one. In a
                // motion event it belongs to the state of all buttons, so motion always counts.
                var isLeft = kind == Event.MouseMotion || happened[16] == 1;
                if (isLeft) Touch(kind - Event.MouseMotion, MouseFinger, new(Number(20, happened), Number(24, happened)));
                break;
            case Event.MouseWheel:
                _world.Input.TurnWheel(Number(20, happened));
                break;
            case Event.FingerDown or Event.FingerUp or Event.FingerMotion:
                // The lowest 24 bits of SDL's long id fit an int, and adding 1 keeps clear of the
                // mouse: id 0 becomes finger 1.
                var finger = 1 + (int)(MemoryMarshal.Read<long>(happened[16..]) & 0xFFFFFF);
                var step = kind switch { Event.FingerMotion => 0u, Event.FingerDown => 1u, _ => 2u };
                // Fingers come as shares of the window: 0.5 across a screen 800 wide is 400.
                Touch(step, finger, new Vector2(Share(24, happened), Share(28, happened)) * _world.Screen.Size);
                break;
        }
    }

    private void TakeWindowEvent(byte change)
    {
        // Left means here that the mouse has left the window, not a direction.
        const byte Minimized = 7, Maximized = 8, Restored = 9, Left = 11, FocusGained = 12, FocusLost = 13;
        if (change == Minimized) IsMinimized = true;
        if (change is Maximized or Restored) IsMinimized = false;
        if (change is FocusGained or FocusLost) IsInBackground = change == FocusLost;
        if (change == Left) _world.Input.MouseLeaves();
        // The button may come up while another window has the focus, so a press under way is
        // called off.
        if (change == FocusLost) _world.Input.TouchCancel(MouseFinger);
    }

    /// <param name="step">0 moved, 1 went down, 2 went up.</param>
    /// <param name="finger">Which one.</param>
    /// <param name="fromTop">In pixels from the upper left corner.</param>
    private void Touch(uint step, int finger, Vector2 fromTop)
    {
        // The world counts its height from the bottom. On a screen 720 high, 100 from the top
        // becomes 620.
        var position = new Vector2(fromTop.X, _world.Screen.Height - fromTop.Y);
        if (step == 1) _world.Input.TouchDown(finger, position);
        else if (step == 2) _world.Input.TouchUp(finger, position);
        else _world.Input.TouchMove(finger, position);
    }
}

namespace Stage;

/// <summary>
/// Base of everything that has a place in the drawing order: sorting layer, order in layer, then depth. What has the
/// smaller world z is nearer and drawn later.
/// </summary>
public abstract class Layered : Component
{
    /// <summary>The layers from back to front.</summary>
    public static readonly string[] SortingLayers = ["Background", "Grid", "Default", "AboveGrid", "UI", "Tutor", "UILoading"];

    private int _layer = 2;

    public string SortingLayer
    {
        get => SortingLayers[_layer];
        set
        {
            var index = Array.IndexOf(SortingLayers, value);
            if (index < 0)
            {
                throw new ArgumentException(
                    $"No sorting layer is called \"{value}\". Known are: {string.Join(", ", SortingLayers)}.");
            }
            _layer = index;
        }
    }

    public int Order { get; set; }

    internal long Rank => ((long)_layer << 32) + Order;

    /// <summary>Where it stands on the drawing list.</summary>
    internal int Slot { get; set; }

    /// <summary>What was enabled later has a higher number and is drawn later where nothing else decides.</summary>
    internal int Ticket { get; set; }

    /// <summary>Counts from the top of the tree downwards, in groups that draw in tree order.</summary>
    internal int TreePlace { get; set; }

    /// <summary>Counts everything that is drawn, from back to front.</summary>
    internal int DrawPlace { get; set; }

    /// <summary>Only there do groups and masks change how it is drawn.</summary>
    internal bool IsOnCanvas { get; set; }

    internal override void RunningChanged(bool isRunning)
    {
        if (isRunning) World.Drawing.Add(this);
        else World.Drawing.Remove(this);
    }
}

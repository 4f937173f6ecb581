namespace orvel.game;

/// <summary>One cell of a board in a level file. A hole is no record at all.</summary>
public sealed class CellConfig
{
    public AdditionConfig? addition;
    public ElementConfig? element;
    public ObstacleConfig? obstacle;
    public ConveyorConfig? conveyor;
    public DyeRugConfig? dyeRug;
    public RoadNodeConfig? roadNode;

    /// <summary>The generator that feeds the cell, or -1.</summary>
    public int generatorId = -1;

    /// <summary>Pieces fall through the cell without resting in it.</summary>
    public bool isShaft;

    /// <summary>A portal: 2k - 1 leads to 2k. 0 for none.</summary>
    public int teleporterId;
    public bool isFill;

    /// <summary>Only kept for the file: a board works out its own fall directions.</summary>
    public Vector2 direction;

    /// <summary>A record that is not enabled is a hole with a memory.</summary>
    public bool enable;
    public bool isExit;
    public bool hasJam;

    /// <summary>Id of the camera point on this cell, or 0.</summary>
    public int cameraTarget;

    /// <summary>A code of <see cref="Direction"/>: half a cell that way.</summary>
    public int cameraTargetOffset;
    public int cameraMoveToId;

    /// <summary>Water level of the camera point, or -1.</summary>
    public int cameraWaterLevel = -1;
    public NozzleConfig nozzle;
    public CurtainConfig? curtain;

    /// <summary>An empty cell that does not exist until its owner enables it.</summary>
    public CellConfig(bool useInEditor = true) => Init(useInEditor);

    public CellConfig(CustomJSONObject json)
    {
        if (json.TryGet("addition", out var member)) addition = new(member);
        if (json.TryGet("element", out member)) element = new(member);
        if (json.TryGet("obstacle", out member)) obstacle = new(member);
        isShaft = json.GetBool("isShaft", false);
        teleporterId = json.GetInt("teleId", 0);
        isFill = json.GetBool("isFill", false);
        direction = DirectionUtil.intToV2(json.GetInt("direction", 0));
        enable = json.GetBool("enable", true);
        if (json.TryGet("generatorId", out member))
        {
            generatorId = member.i;
            if (direction == Vector2.Zero) direction = DirectionUtil.dirToV2(Direction.Down);
        }

        isExit = json.GetBool("isExit", false);
        hasJam = json.GetBool("Jam", false);
        cameraTarget = json.GetInt("cameraTarget", 0);
        cameraMoveToId = json.GetInt("cameraMoveToId", 0);
        cameraTargetOffset = json.GetInt("cameraTargetOffset", 0);
        cameraWaterLevel = json.GetInt("cameraWaterLevel", -1);
        if (json.TryGet("conveyor", out member)) conveyor = new(member);
        if (json.TryGet("roadNode", out member)) roadNode = new(member);
        if (json.TryGet("dyeRug", out member)) dyeRug = new(member.i);
        nozzle = new(json["nozzle"]);
        if (json.TryGet("curtain", out member)) curtain = new(member);
    }

    /// <summary>Clears everything but the jam and the nozzle.</summary>
    /// <param name="useInEditor">The layers are absent; otherwise each is a blank record.</param>
    public void Init(bool useInEditor)
    {
        addition = useInEditor ? null : new();
        element = useInEditor ? null : new();
        obstacle = useInEditor ? null : new();
        conveyor = useInEditor ? null : new();
        dyeRug = useInEditor ? null : new();
        roadNode = useInEditor ? null : new();
        curtain = useInEditor ? null : new();
        isShaft = isFill = isExit = enable = false;
        direction = Vector2.Zero;
        generatorId = cameraWaterLevel = -1;
        teleporterId = cameraTarget = cameraTargetOffset = cameraMoveToId = 0;
    }

    public CustomJSONObject GetJsonData()
    {
        var json = CustomJSONObject.CreateDict();
        if (addition != null) json.Add("addition", addition.GetJsonData());
        if (element != null) json.Add("element", element.GetJsonData());
        if (obstacle != null) json.Add("obstacle", obstacle.GetJsonData());
        if (conveyor != null) json.Add("conveyor", conveyor.GetJsonData());
        if (roadNode != null) json.Add("roadNode", roadNode.GetJsonData());
        if (dyeRug != null) json.Add("dyeRug", (int)dyeRug.color);
        if (curtain != null) json.Add("curtain", curtain.GetJsonData());
        if (isShaft) json.Add("isShaft", true);
        if (teleporterId > 0) json.Add("teleId", teleporterId);
        if (isFill) json.Add("isFill", true);
        if (direction != Vector2.Zero) json.Add("direction", DirectionUtil.v2ToInt(direction));
        if (generatorId != -1) json.Add("generatorId", generatorId);
        if (nozzle.notNull) json.Add("nozzle", nozzle.GetJsonData());
        if (isExit) json.Add("isExit", true);
        if (hasJam) json.Add("Jam", true);
        if (cameraTarget > 0) AddCameraPoint(json);
        if (cameraMoveToId > 0) json.Add("cameraMoveToId", cameraMoveToId);
        if (json.count == 0 && enable) json.Add("enable", true);
        return json;
    }

    private void AddCameraPoint(CustomJSONObject json)
    {
        json.Add("cameraTarget", cameraTarget);
        if (!enable) json.Add("enable", false);
        if (cameraTargetOffset > 0) json.Add("cameraTargetOffset", cameraTargetOffset);
        if (cameraWaterLevel >= 0) json.Add("cameraWaterLevel", cameraWaterLevel);
    }
}

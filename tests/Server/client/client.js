// Plays a little, as the game does: signs in, pulls, buys, fights, loses the line, goes on. Each step is told in a line.
const { io } = require("socket.io-client");

const [host, gid, loginToken] = process.argv.slice(2);
const socket = io(`ws://${host}`, { path: "/main/", transports: ["websocket"], reconnectionDelay: 10 });
const say = (...words) => console.log(words.join(" "));
const mine = { v: "0.1.8" };

const ask = async (event, body = {}) => {
  const answer = await socket.timeout(60000).emitWithAck(event, { ...mine, ...body });
  say(event, answer.rspCode);
  return answer;
};

// What the game would write for a reward that it takes.
const records = (rewards, data) => {
  const body = {};
  const add = (list, record) => (body[list] ??= []).push(record);
  for (const { c, n, a, pd } of rewards) {
    if (c === "Account") add("accountAdds", { type: n.toLowerCase(), amount: a });
    if (c === "PlayerBaseExp") body.playerBaseExpAdd = { oldExp: data.playerBase.exp, expAdd: a };
    if (c === "PlayerItem") add("playerItemAdds", { id: 30, old: data.playerItems.find((item) => item.id === 30).a, amount: a });
    if (c === "Part") add("partAdds", { id: 50, n: pd.n, q: pd.q, i: pd.i, l: pd.l, s: pd.s, a: pd.a1 ?? "", t: "", f: "1" });
  }
  return body;
};

const play = async () => {
  const login = await ask("user.login", { id: "__new__", gid, loginToken });
  Object.assign(mine, { id: login.id, token: login.token });
  const data = await ask("userData.pull");
  say("lists", Object.keys(data).length, "money", data.account.moneyStr);

  await ask("account.moneyToToken", { accountCosts: [{ type: "money", amount: 10000 }], playerItemAdds: [{ id: 2, old: 0, amount: 1 }] });
  const { fuel, fuelRefreshTS } = data.playerInfo;
  const cost = { oldFuel: fuel, oldFuelRefreshTS: fuelRefreshTS, fuelCost: 5, fuelRefreshTS: `${Date.now()}` };
  const offer = await ask("reward.open", { kind: "Mission", name: "FirstContact", fuelCost: cost });

  // The line breaks in the middle of the battle.
  const back = new Promise((done) => socket.once("connect", done));
  socket.io.engine.close();
  await back;
  say("again");
  await ask("reward.claim", { offerId: offer.offerId, ...records(offer.rewards, data) });
  const now = await ask("userData.pull");
  say("left", "money", now.account.moneyStr, "parts", now.parts.length);
};

socket.once("connect", () => play().catch((error) => say("error", error.message)).finally(() => process.exit()));
process.stdin.on("end", () => process.exit()).resume();

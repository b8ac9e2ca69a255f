// A game server as the tests need it. It tells what happens in lines, and ends with the one who started it.
const { Server } = require("socket.io");

const say = (...words) => console.log(words.join(" "));
const http = require("http").createServer();
const io = new Server(http, { path: "/main/", transports: ["websocket"], pingInterval: 100, pingTimeout: 300000 });

// Break off without a goodbye, like a phone that leaves its network.
const cut = (socket) => socket.conn.transport.socket._socket.destroy();

const seen = new Set();
let cutsLeft = 0;
let twice = 0;

io.on("connection", (socket) => {
  say("join", socket.conn.id);
  socket.conn.on("packet", ({ type, data }) => {
    if (type === "pong") say("pong", socket.conn.id);
    if (String(data).startsWith('2["notice"')) say("notice", data);
  });
  socket.on("disconnect", (reason) => say("leave", reason));

  // With the code that the request asks for; with none, the answer has none either.
  socket.on("answer", (data, done) => done(data));
  socket.on("silence", () => {});
  socket.on("ask", () => socket.emit("question", { ships: 3 }, (...answer) => say("answer", JSON.stringify(answer))));
  socket.on("nonsense", () => socket.emit("three", 1, 2));
  socket.on("flood", (data) => socket.emit("flood", { text: "x".repeat(data.length) }));
  socket.on("cut", () => cut(socket));

  // Each piece of work may come once. Now and then the line breaks right before or right after the answer.
  socket.on("cuts", (data, done) => ((cutsLeft = data.count), done({ rspCode: 0 })));
  socket.on("report", (done) => done({ rspCode: 0, cutsLeft, twice, seen: seen.size }));
  socket.on("work", (data, done) => {
    twice += seen.has(data.number) ? 1 : 0;
    seen.add(data.number);
    const breaks = cutsLeft > 0 && seen.size % 100 === 0;
    cutsLeft -= breaks ? 1 : 0;
    if (breaks && cutsLeft % 2) cut(socket);
    done({ rspCode: 0, number: data.number });
    if (breaks && cutsLeft % 2 === 0) setImmediate(cut, socket);
  });
});

process.stdin.on("end", () => process.exit()).resume();
http.listen(0, "127.0.0.1", () => say("port", http.address().port));
